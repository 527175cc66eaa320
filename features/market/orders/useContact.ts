/*
 * Asks the server for an order's buyer, then opens a direct chat with them.
 */
import { useIfSeen } from "core/navigation/useIfSeen";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import type { MarketOrder } from "../marketRecords";
import { marketService } from "../marketService";

/** Opens the chat with an order's buyer. */
export function useContact({ ID }: MarketOrder) {
  const ifSeen = useIfSeen();
  return useAction(() => marketService.contactBuyer(ID), {
    whileOpen: true,
    // Id and name come from the response, not from the order, so the chat can't open before the
    // request has succeeded.
    onSuccess: ({ buyerId, buyerName }) =>
      ifSeen(() => navigateToDirectChatByUserId(buyerId, { name: buyerName })),
    onFailure: (error) => showFailure(error, "market.soldOrders.contactFailed"),
  });
}
