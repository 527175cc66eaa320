/*
 * Stores the goods of the shops in SQLite and turns the rows into what the app receives. A request
 * passes through readProduct, then add or update, which write most of it as one JSON record and
 * keep stock, variants and counters in columns or rows of their own. On the way out, page queries
 * or find give a row to describe, which adds variants, rating, favourite mark and shop. Visibility
 * is decided by the shop, so the readers' paths go through Shops.get. Variants are matched by SKU
 * through readCode, both when input is checked and when it is saved.
 */
import type { User } from "core/session/user";
import { readCode } from "core/words";
import type { Product, ProductRequest, ProductsPage, ProductVariant, VariantRequest } from "features/market";
import type { Core } from "../core/core";
import type { Value } from "../core/database";
import { Input, wrongField } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { localFirst, matchesSearch, reindexSearch, toSearchText } from "../core/words";
import { productCategories } from "./categories";
import { average, type Shops, type StoredShop } from "./shops";

/**
 * What the record column holds as JSON: the request without stock and variants, which are stored
 * separately, plus the currency.
 */
type Details = Omit<ProductRequest, "stock" | "variants"> & { currency: string };

interface StoredProduct {
  id: number;
  shop: number;
  record: string;
  stock: number;
  sales: number;
  views: number;
  /**
   * The sum of all ratings, not their average; average divides it by reviewsCount.
   */
  ratings: number;
  reviewsCount: number;
}

export interface StoredVariant {
  id: number;
  product: number;
  sku: string;
  record: string;
  stock: number;
  /**
   * Units that describe subtracts from stock to find what is still available.
   */
  reserved: number;
}

/** The attributes are sent as JSON text. */
type SentVariant = Omit<ProductVariant, "attributes"> & { attributes: string };
type SentProduct = Omit<Product, "variants"> & { variants: SentVariant[] };
type SentPage = Omit<ProductsPage, "products"> & { products: SentProduct[] };

/** Products allowed per plan. 0 means unlimited. */
export const plans = {
  basic: { title: "Basic", price: 0, limit: 20 },
  pro_shop: { title: "Pro", price: 299, limit: 100 },
  plus_shop: { title: "Plus", price: 699, limit: 0 },
} as const;

/**
 * Needs a finished Shops, because the page query reads the town and nameWords columns that the
 * constructor of Shops adds.
 */
export class Products {
  constructor(
    readonly core: Core,
    readonly shops: Shops,
  ) {
    // The category column is generated from the record, so writing the record is enough to keep it
    // current. SKUs are unique within one product, with ASCII case ignored, and variants and
    // favourites disappear together with their product.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS products (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        shop INTEGER NOT NULL REFERENCES shops ON DELETE CASCADE,
        record TEXT NOT NULL,
        search TEXT NOT NULL,
        category TEXT AS (record ->> 'category') STORED,
        stock INTEGER NOT NULL,
        sales INTEGER NOT NULL DEFAULT 0,
        views INTEGER NOT NULL DEFAULT 0,
        ratings INTEGER NOT NULL DEFAULT 0,
        reviewsCount INTEGER NOT NULL DEFAULT 0,
        promotedUntil INTEGER NOT NULL DEFAULT 0
      );
      CREATE INDEX IF NOT EXISTS products_of_shop ON products (shop);
      CREATE TABLE IF NOT EXISTS product_variants (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        product INTEGER NOT NULL REFERENCES products ON DELETE CASCADE,
        sku TEXT NOT NULL COLLATE NOCASE,
        record TEXT NOT NULL,
        stock INTEGER NOT NULL,
        reserved INTEGER NOT NULL DEFAULT 0,
        UNIQUE (product, sku)
      );
      CREATE TABLE IF NOT EXISTS product_favorites (
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        product INTEGER NOT NULL REFERENCES products ON DELETE CASCADE,
        PRIMARY KEY (user, product)
      ) WITHOUT ROWID;
    `);
    // The search text is derived entirely from the record, so it can be rebuilt without any
    // request at hand.
    reindexSearch(core.db, "products", () => {
      for (const { id, record } of core.db.all<StoredProduct>("SELECT * FROM products"))
        core.db.run("UPDATE products SET search = ? WHERE id = ?", searchTextOf(JSON.parse(record)), id);
    });
  }

  /** Products of one shop or of all: promoted ones first, then those near the reader, newest first. */
  list(user: User, input: Input, tradition: string, shop = input.optionalId("shopId")): SentPage {
    // The values passed here start at ?2, since #page puts the current time in ?1. An empty
    // category or tradition, or a null shop, switches its filter off.
    return this.#page(
      user,
      input,
      `shops.opensAt <= ?1 AND (?2 = '' OR products.category = ?2) AND ${matchesSearch("products.search || nameWords", "?3")}
       AND (?4 = '' OR madh = ?4) AND (?5 IS NULL OR shop = ?5)`,
      input.text("category", 100),
      input.words("search"),
      tradition,
      shop,
    );
  }

  listOwn(user: User, input: Input): SentPage {
    // There is no test of opensAt here, so owners also see the products of a shop that is still
    // waiting to open.
    return this.#page(user, input, "owner = ?2", user.ID);
  }

  /**
   * Runs a list query whose condition uses ?1 for the current time and ?2 onwards for its own
   * values. The reader's id comes last, at values.length + 2: list passes four values, so the
   * reader is ?6; listOwn passes one, so the reader is ?3. A condition must not use the reader's
   * number for anything else.
   */
  #page(user: User, input: Input, condition: string, ...values: Value[]): SentPage {
    const { items, counts } = this.core.db.page<StoredProduct>(
      input.page(),
      `SELECT products.* FROM products JOIN shops ON shops.id = shop JOIN users ON users.id = owner
       WHERE ${condition} AND ${maySee(`?${values.length + 2}`, "owner")}
       ORDER BY promotedUntil > ?1 DESC, ${localFirst(`?${values.length + 2}`, "shops.town")}, products.id DESC`,
      this.core.clock.now(),
      ...values,
      user.ID,
    );
    // describe throws when the reader may not see the shop, so one row too many would fail the
    // whole page. That is why a condition has to exclude unopened shops, unless it selects the
    // reader's own.
    return { products: items.map((product) => this.describe(product, user)), ...counts };
  }

  /**
   * Checks existence only. Code that answers a reader should use get or show, which also ask Shops
   * whether the shop is visible.
   */
  find(id: number): StoredProduct {
    const product = this.core.db.get<StoredProduct>("SELECT * FROM products WHERE id = ?", id);
    if (!product) throw new Refusal(404, "This product is no longer available");
    return product;
  }

  /** Throws if the user may not see the product's shop. */
  get(id: number, user: User): StoredProduct {
    const product = this.find(id);
    // Called for its refusal; the shop itself isn't needed.
    this.shops.get(product.shop, user);
    return product;
  }

  /** Also counts the view, once per user and day. */
  show(id: number, user: User): SentProduct {
    const { db, reviews } = this.core;
    const product = this.find(id);
    const shop = this.shops.get(product.shop, user);
    // The owner is tested first, so an owner's visit is neither counted nor passed to reviews.see.
    if (shop.owner !== user.ID && reviews.see(`product:${id}`, user))
      db.run("UPDATE products SET views = views + 1 WHERE id = ?", id);
    // Reads the row again, so that the answer includes the view just counted.
    return this.describe(this.find(id), user);
  }

  /** Throws unless the product belongs to the user's own shop. */
  findOwn(id: number, user: User): StoredProduct {
    const product = this.find(id);
    // A user without a shop gets undefined here, which equals no shop id, so they are refused as
    // well. A product that doesn't exist has already led to a 404.
    if (this.shops.findOf(user.ID)?.id !== product.shop)
      throw new Refusal(403, "You can only do this for yourself");
    return product;
  }

  /**
   * Creates a product within the limit of the shop's plan and returns its id.
   */
  add(shop: StoredShop, product: ProductRequest, currency = "RUB"): number {
    const { db } = this.core;
    // The plan must be a key of plans; for any other name the destructuring would throw.
    const { limit } = plans[shop.plan as keyof typeof plans];
    const count = db.get<{ count: number }>("SELECT count(*) AS count FROM products WHERE shop = ?", shop.id);
    // A limit of 0 is falsy and skips the check. On the basic plan a shop with 19 products may add
    // another, and one with 20 is refused.
    if (limit && count && count.count >= limit)
      throw new Refusal(402, "Your plan has room for {limit} products", { values: { limit } });
    // The row starts with nothing but its currency, because update reads the currency back from
    // the record and then fills in the rest. One transaction covers both steps, so a failing
    // update doesn't leave an empty product behind.
    return db.transact(() => {
      const { id } = db.insert("products", {
        shop: shop.id,
        record: JSON.stringify({ currency }),
        search: "",
        stock: 0,
      });
      this.update(id, product);
      return id;
    });
  }

  /** The stored currency stays, because the app doesn't send it. */
  update(id: number, { stock, variants = [], ...product }: ProductRequest) {
    const { db } = this.core;
    const before = this.find(id);
    const { currency }: Details = JSON.parse(before.record);
    db.transact(() => {
      // The record is replaced as a whole, so a field missing from the request is lost. Sales,
      // views and ratings have columns of their own and stay untouched.
      db.run(
        "UPDATE products SET record = ?, search = ?, stock = ? WHERE id = ?",
        JSON.stringify({ ...product, currency }),
        searchTextOf(product),
        stock,
        id,
      );
      // A request without variants counts as an empty list, which deletes all the variants the
      // product had.
      this.#saveVariants(id, variants);
    });
  }

  /** Orders refer to variants by id, so a variant whose SKU is unchanged keeps its id and its reserved units. */
  #saveVariants(product: number, variants: VariantRequest[]) {
    const { db } = this.core;
    const known = this.variantsOf(product);
    // SKUs are compared through readCode, as in readProduct, so two variants of one checked
    // request can't claim the same stored row.
    const isKept = ({ sku }: StoredVariant) => variants.some((one) => readCode(one.sku) === readCode(sku));
    for (const variant of known)
      if (!isKept(variant)) db.run("DELETE FROM product_variants WHERE id = ?", variant.id);
    // With A and B stored and A and C sent, B has been deleted above, A is updated in place and C
    // is inserted with nothing reserved.
    for (const { sku, stock, ...record } of variants) {
      const before = known.find((one) => readCode(one.sku) === readCode(sku));
      const text = JSON.stringify(record);
      if (before)
        db.run(
          "UPDATE product_variants SET sku = ?, record = ?, stock = ? WHERE id = ?",
          sku,
          text,
          stock,
          before.id,
        );
      else db.insert("product_variants", { product, sku, record: text, stock });
    }
  }

  /**
   * Ordered by id, so an edited variant keeps its place and new ones follow at the end.
   */
  variantsOf(product: number): StoredVariant[] {
    return this.core.db.all("SELECT * FROM product_variants WHERE product = ? ORDER BY id", product);
  }

  /** Includes the download URL only for the product's owner. */
  describe(row: StoredProduct, user: User): SentProduct {
    const { db } = this.core;
    const { images, ...details }: Details = JSON.parse(row.record);
    // Throws a 404 if the user may not see the shop, so describing a product is also a check of
    // access.
    const shop = this.shops.get(row.shop, user);
    const seller = this.shops.describe(shop);
    const variants = this.variantsOf(row.id).map(describeVariant);
    // Each variant counts for at least 0, so an overbooked one doesn't reduce the others: stock 5
    // with 2 reserved and stock 1 with 3 reserved give 3 + 0 = 3.
    const available = variants.reduce((sum, { stock, reserved }) => sum + Math.max(0, stock - reserved), 0);
    const favorite = db.get(
      "SELECT 1 FROM product_favorites WHERE user = ? AND product = ?",
      user.ID,
      row.id,
    );
    // The properties below the spread replace those of the record. They must stay below it, or the
    // stored digitalUrl would reach every reader. The product's own stock counts only while it has
    // no variants.
    return {
      ID: row.id,
      shopId: row.shop,
      ...details,
      salePrice: details.salePrice ?? 0,
      stock: variants.length > 0 ? available : row.stock,
      digitalUrl: shop.owner === user.ID ? (details.digitalUrl ?? "") : "",
      weight: details.weight ?? 0,
      dimensions: details.dimensions ?? "",
      mainImageUrl: details.mainImageUrl ?? "",
      images: images.map((imageUrl) => ({ imageUrl })),
      variants,
      status: "active",
      rating: average(row),
      reviewsCount: row.reviewsCount,
      salesCount: row.sales,
      viewsCount: row.views,
      isFavorite: favorite !== undefined,
      shopInfo: {
        id: seller.ID,
        ownerId: seller.ownerId,
        name: seller.name,
        logoUrl: seller.logoUrl,
        city: seller.city,
        rating: seller.rating,
      },
    };
  }
}

/**
 * Covers the name, the short description and every value of the category's label, but not the full
 * description. A category that isn't in the list adds nothing.
 */
function searchTextOf({ name, shortDescription, category }: Omit<ProductRequest, "stock">): string {
  const label = productCategories.find(({ id }) => id === category)?.label;
  return toSearchText([name, shortDescription, ...Object.values(label ?? {})]);
}

/**
 * Fills in the optional fields and turns the attributes, an object within the record, back into
 * JSON text. Stock and reserved units are sent separately, not subtracted.
 */
function describeVariant({ id, sku, record, stock, reserved }: StoredVariant): SentVariant {
  const { attributes, name, price = 0, salePrice = 0, imageUrl = "" }: VariantRequest = JSON.parse(record);
  return {
    ID: id,
    sku,
    name,
    price,
    salePrice,
    stock,
    reserved,
    imageUrl,
    attributes: JSON.stringify(attributes),
  };
}

/**
 * Checks a product form and returns it in the shape that add and update expect.
 */
export function readProduct(input: Input): ProductRequest {
  const productType = input.choice("productType", ["physical", "digital"]);
  const [basePrice, salePrice] = [input.amount("basePrice"), input.amount("salePrice")];
  // Equal prices pass: 500 and 500 are accepted, 501 on sale for 500 is not.
  if (salePrice > basePrice) throw new Refusal(400, "The sale price can't be above the usual one");
  const variants = input.list("variants").map(readVariant);
  // The set drops SKUs that readCode makes equal, so a smaller size reveals a duplicate. Two new
  // variants with one SKU would otherwise both be inserted and break the table's UNIQUE rule.
  if (new Set(variants.map(({ sku }) => readCode(sku))).size < variants.length)
    throw new Refusal(400, "Each variant needs an SKU of its own");
  // An empty category becomes "other". A digital product must have its digitalUrl, while a
  // physical one loses it. Each image gets an Input of its own, because upload reads a named
  // field.
  return {
    name: input.requiredText("name", 200).trim(),
    shortDescription: input.text("shortDescription", 250),
    fullDescription: input.text("fullDescription"),
    category: input.text("category", 100) || "other",
    productType,
    basePrice,
    salePrice,
    stock: input.count("stock"),
    trackStock: input.flag("trackStock"),
    digitalUrl: productType === "digital" ? input.requiredText("digitalUrl", 2000) : undefined,
    weight: input.amount("weight"),
    dimensions: input.text("dimensions", 100),
    mainImageUrl: input.upload("mainImageUrl"),
    images: input.texts("images", 5).map((image) => new Input({ image }).upload("image")),
    variants,
  };
}

const readVariant = (input: Input): VariantRequest => ({
  sku: input.requiredText("sku", 100).trim(),
  name: input.text("name", 100).trim(),
  price: input.amount("price"),
  salePrice: input.amount("salePrice"),
  stock: input.count("stock"),
  imageUrl: input.upload("imageUrl"),
  attributes: readAttributes(input),
});

/** Every list of products contains them. */
const longestAttributes = 1000;

/**
 * Missing attributes become an empty object. The limit applies to the length of their JSON text:
 * 1000 characters pass, 1001 are refused.
 */
function readAttributes(input: Input): object {
  const attributes = input.has("attributes") ? input.record("attributes") : {};
  if (JSON.stringify(attributes).length > longestAttributes) throw wrongField("attributes");
  return attributes;
}
