/*
 * Joins the chosen items with freshly read products and works out lines and totals. The same
 * description step serves the display, the check before placing and the price read afterwards, so
 * they follow the same rules. `check` reads anew under the query's key, and `readPrice` then takes
 * its result from the cache.
 */
import { useQueryClient } from "@tanstack/react-query";
import { ifThere, UserError } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { readNow } from "core/query/readNow";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketKeys } from "../marketQueries";
import type { CheckoutItem, Product } from "../marketRecords";
import { marketService } from "../marketService";
import { describeLine, getTotals } from "./orderLines";

const readProduct = (productId: number) => ifThere(marketService.getProduct(productId));

/** Order items with current product data and their total. */
export function useLines(items: CheckoutItem[]) {
  const { t, language } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const cache = useQueryClient();
  // Two variants of one product need just one request.
  const ids = [...new Set(items.map(({ productId }) => productId))];
  const known = items.flatMap(({ product }) => product ?? []);
  const reading = {
    queryKey: [...marketKeys.products(userId), "ordered", ids.join(), language],
    // Products that come back undefined are dropped, which leaves their lines without a price. A
    // request that rejects fails the whole read.
    queryFn: async () => (await Promise.all(ids.map(readProduct))).filter((product) => product !== undefined),
    staleTime: 0,
  };
  const query = useRead({
    ...reading,
    // Starts with the product page's record, but reloads it because it may be outdated.
    initialData: known.length === items.length ? known : undefined,
    initialDataUpdatedAt: 0,
    placeholderData: (before) => before, // keeps the list when an item is removed
  });
  const describe = (products?: Product[]) => items.map((item) => describeLine(item, products));

  const lines = describe(query.data);
  const totals = getTotals(lines);
  const total = totals?.map(({ currency, sum }) => format.price(sum, currency)).join(" + ");

  /** Rejects if a product is no longer available. */
  const check = async () => {
    // A missing price makes the totals undefined, which is taken as a product being gone.
    if (!getTotals(describe(await readNow(reading)))) throw new UserError(t("market.checkout.gone"));
  };
  // Run `check` first: this reads the cache without a request and gives 0 if there is no total.
  const readPrice = async () => getTotals(describe(cache.getQueryData(reading.queryKey)))?.[0]?.sum ?? 0;
  return { query, lines, total, price: totals?.[0], check, readPrice };
}
