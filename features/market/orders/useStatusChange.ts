import { type InfiniteData, type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { marketKeys } from "../marketQueries";
import type { MarketOrder, MarketOrdersPage } from "../marketRecords";
import { marketService } from "../marketService";
import { type MarketOrderStatus, ORDER_STATUS_CONFIG, SELLER_STATUS_TRANSITIONS } from "./orderStatuses";
import { soldOrdersKey } from "./ordersQueries";

/** Changes an order's status for the seller. */
export function useStatusChange({ ID, status }: MarketOrder) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const nameOf = (state: MarketOrderStatus) => t(`market.orderStatus.${state}`);

  const change = useAction(
    async (next: MarketOrderStatus) => {
      await marketService.updateOrderStatus(ID, next);
      return next;
    },
    {
      invalidates: [[userId, "wallet"], marketKeys.ownShop(userId)],
      onSuccess: (next) => {
        showStatus(cache, soldOrdersKey(userId), ID, next);
        const message = t("market.soldOrders.updated", { status: nameOf(next) });
        void dialog.alert({ title: t("common.success"), message });
      },
      onFailure: (error) => {
        // The status may have changed on another device, or the request succeeded and only its answer was lost.
        void cache.invalidateQueries({ queryKey: marketKeys.orders(userId) });
        showFailure(error, "market.soldOrders.updateFailed");
      },
    },
  );

  const choosing = useAction(async () => {
    const next = await dialog.choose({
      title: t("market.soldOrders.updateTitle"),
      message: t("market.soldOrders.current", { status: nameOf(status) }),
      choices: SELLER_STATUS_TRANSITIONS[status].map((move) => ({
        value: move,
        title: `${ORDER_STATUS_CONFIG[move].emoji} ${nameOf(move)}`,
        danger: move === "cancelled",
      })),
    });
    if (next) void change.run(next);
  });
  return { choose: choosing.run, isRunning: change.isRunning };
}

/**
 * Updates the order in the cached lists. It stays in a filtered list until the next refetch, so that it doesn't
 * vanish while the seller looks at it.
 */
function showStatus(
  cache: QueryClient,
  queryKey: readonly unknown[],
  orderId: number,
  status: MarketOrderStatus,
) {
  const move = (order: MarketOrder) => (order.ID === orderId ? { ...order, status } : order);
  cache.setQueriesData<InfiniteData<MarketOrdersPage>>(
    { queryKey },
    (data) =>
      data && { ...data, pages: data.pages.map((page) => ({ ...page, orders: page.orders.map(move) })) },
  );
}
