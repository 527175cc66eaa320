/*
 * Checks what the button of a post would order or book. Parsing never fails: broken JSON becomes
 * an empty object and a bad number becomes 0, so both are refused like missing values. Other types
 * of button pass unchecked.
 */
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import type { Content } from "./posts";

/** Rejects a post whose button wouldn't work, with the error that its readers would get. */
export function checkButton({ postOffers }: Core, { ctaType, ctaPayloadJson }: Content) {
  const offer = readObject(ctaPayloadJson);
  if (ctaType === "order_products") {
    const shopId = readCount(offer.shopId);
    const items = (Array.isArray(offer.items) ? offer.items : [])
      .map((item) => ({
        productId: readCount(item?.productId),
        variantId: readCount(item?.variantId) || undefined,
        quantity: readCount(item?.quantity),
      }))
      .filter(({ productId, quantity }) => productId && quantity);
    // Incomplete items were dropped above, so one complete item is enough.
    if (!shopId || items.length === 0) throw new Refusal(400, "Post contains invalid order data");
    postOffers.checkOrder?.({ shopId, items });
  }
  if (ctaType === "book_service") {
    const serviceId = readCount(offer.serviceId);
    if (!serviceId) throw new Refusal(400, "Post contains invalid service data");
    postOffers.checkService?.(serviceId);
  }
}

/** Authors type the number by hand. Parsed exactly as in the app. */
function readCount(value: unknown): number {
  // "3.7" gives 3, while "abc" and -2 give 0, which callers treat as missing.
  const count = typeof value === "string" || typeof value === "number" ? Math.trunc(Number(value)) : 0;
  return Number.isSafeInteger(count) ? Math.max(0, count) : 0;
}

function readObject(json: string): Record<string, unknown> {
  try {
    // JSON may also hold null, which Object turns into an empty object, so reading a field can't
    // throw.
    return Object(JSON.parse(json));
  } catch {
    return {};
  }
}
