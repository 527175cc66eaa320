import { ApiFailure, UserError } from "core/api/failure";
import type { Translate } from "core/language/useTranslation";

/**
 * Explains why the seller's orders can't be shown. 404 means that the user has no shop; internal server errors get a
 * general text.
 */
export function explainSellerFailure(error: Error, t: Translate, channelId?: number): UserError {
  const { status, words } = error instanceof ApiFailure ? error : { status: undefined, words: "" };
  if (status === 404)
    return new UserError(t(channelId ? "market.soldOrders.noShopChannel" : "market.soldOrders.noShop"));
  if (words && status !== 500) return new UserError(words);
  return new UserError(t(channelId ? "market.soldOrders.failedChannel" : "market.soldOrders.failedMessage"));
}
