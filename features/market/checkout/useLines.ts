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

/** The lines of an order with their products as they are now, and what they cost. */
export function useLines(items: CheckoutItem[]) {
  const { t, language } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const cache = useQueryClient();
  const ids = [...new Set(items.map(({ productId }) => productId))];
  const known = items.flatMap(({ product }) => product ?? []);
  const reading = {
    queryKey: [...marketKeys.products(userId), "ordered", ids.join(), language],
    queryFn: async () => (await Promise.all(ids.map(readProduct))).filter((product) => product !== undefined),
    staleTime: 0,
  };
  const query = useRead({
    ...reading,
    // Whoever comes from a product's page sees no gap. It may have changed since, so it is read all the same.
    initialData: known.length === items.length ? known : undefined,
    initialDataUpdatedAt: 0,
    placeholderData: (before) => before, // one line fewer
  });
  const describe = (products?: Product[]) => items.map((item) => describeLine(item, products));

  const lines = describe(query.data);
  const totals = getTotals(lines);
  const total = totals?.map(({ currency, sum }) => format.price(sum, currency)).join(" + ");

  /** Nobody orders what isn't there any more. */
  const check = async () => {
    if (!getTotals(describe(await readNow(reading)))) throw new UserError(t("market.checkout.gone"));
  };
  const readPrice = async () => getTotals(describe(cache.getQueryData(reading.queryKey)))?.[0]?.sum ?? 0;
  return { query, lines, total, price: totals?.[0], check, readPrice };
}
