/*
 * Turns the products of open shops whose owner the reader may see into passages for the assistant,
 * newest first. Each gets the same description in three languages, followed by a line with shop,
 * city, price and category; only the category's label is translated.
 */
import type { User } from "core/session/user";
import type { Core } from "../core/core";
import type { Passage } from "../core/knowledge";
import { maySee } from "../core/people";
import { productCategories } from "./categories";

interface Row {
  id: number;
  record: string;
  shop: string;
  city: string;
}

/** The products that the assistant can find. */
export function describeGoods({ db, clock }: Core, reader: User): Passage[] {
  const rows = db.all<Row>(
    `SELECT products.id, products.record, shops.record ->> 'name' AS shop, shops.record ->> 'city' AS city
     FROM products JOIN shops ON shops.id = shop WHERE opensAt <= ?1 AND ${maySee("?2", "owner")} ORDER BY products.id DESC`,
    clock.now(),
    reader.ID,
  );
  return rows.map(({ id, record, shop, city }) => {
    const { name, category, currency, basePrice, salePrice, ...texts } = JSON.parse(record);
    const words = [texts.shortDescription, texts.fullDescription].filter(Boolean).join("\n");
    const { label } = productCategories.find((each) => each.id === category) ?? {};
    const end = `${shop}, ${city} · ${salePrice || basePrice} ${currency}`;
    // A category that isn't found leaves `kind` empty, and the filter then drops it with its
    // separator: "Shop, City · 80 RUB".
    const write = (kind = "") => `${words}\n${[end, kind].filter(Boolean).join(" · ")}`;
    return {
      id,
      kind: "product",
      title: name,
      text: { ru: write(label?.ru), en: write(label?.en), hi: write(label?.hi) },
      url: `/products/${id}`,
    };
  });
}
