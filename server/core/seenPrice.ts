import { AsyncLocalStorage } from "node:async_hooks";
import { Refusal } from "./refusal";

/** Belongs to all that a call brings about, so that no route has to hand it on. */
const seenPrice = new AsyncLocalStorage<number | undefined>();

/** Does something for somebody who has read this price, or none. */
export const doAtPrice = <Result>(price: number | undefined, work: () => Result): Result =>
  seenPrice.run(price, work);

/** Nobody pays another sum than they have read. The wallet asks here by itself, whatever is paid otherwise has to. */
export function checkPrice(price: number) {
  const seen = seenPrice.getStore();
  if (seen === undefined || Math.round(seen * 100) === Math.round(price * 100)) return;
  const details = { code: "price_changed", fields: { price }, values: { price } };
  throw new Refusal(409, "This costs {price} now. Please look at it again.", details);
}
