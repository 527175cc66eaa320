/*
 * Leads a purchase from the touch to the success message. First the player settles on a price, by
 * choosing between two currencies or confirming the only affordable one. Then the action sends
 * exactly this price to the server and has the bootstrap data and the wallet loaded again. If the
 * player declines or can't afford the item, no price comes back and nothing is sent.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showShortage } from "core/ui/showShortage";
import {
  getZevoStoreSpendOptions,
  type ZevoCurrency,
  type ZevoPrice,
  type ZevoStoreItem,
} from "../records/storeRecords";
import { purchaseZevoStoreItem, sendZevoGift } from "../zevoClient";
import { zevoKeys } from "../zevoQueries";
import { usePrice } from "./usePrice";

/** Buys an item after the player has confirmed the price and the currency. */
export function useSpending(item: ZevoStoreItem, balances: Record<ZevoCurrency, number>) {
  const { t } = useTranslation();
  const userId = useUserId();
  const price = usePrice();
  const isGift = item.type === "gift";
  const named = { item: item.name };
  // Receives the price the player has agreed to, instead of working it out again from balances
  // that may have changed since. Both queries are invalidated because a purchase can change either
  // balance.
  const { run, isRunning } = useAction(
    async (seen: ZevoPrice) => {
      // Gifts go to the buyer, because there is no way to select a friend yet.
      if (isGift && userId) await sendZevoGift(userId, item.code, seen, price.format);
      else await purchaseZevoStoreItem(item.code, seen, price.format);
    },
    {
      invalidates: [zevoKeys.bootstrap(userId), [userId, "wallet"]],
      onSuccess: () =>
        void dialog.alert({
          title: t("common.success"),
          message: isGift ? t("portal.zevo.store.giftStoredSuccess", named) : item.name,
        }),
    },
  );

  const askForPrice = async (): Promise<ZevoPrice | undefined> => {
    const options = getZevoStoreSpendOptions(item, balances);
    // Either may be undefined. Two affordable prices lead to a choice, one to a confirmation and
    // none to a message.
    const [first, second] = options.filter(({ affordable }) => affordable);
    // Choosing a currency already counts as consent, so no confirmation follows.
    if (first && second)
      return dialog.choose({
        title: t("portal.zevo.store.chooseCurrencyTitle"),
        message: t(`portal.zevo.store.chooseCurrency${isGift ? "Gift" : "Purchase"}Message`, named),
        choices: [first, second].map((option) => ({ value: option, title: price.format(option) })),
      });
    if (first) {
      const amount = price.format(first);
      const isAgreed = await dialog.confirm({
        title: t("portal.zevo.store.confirmTitle"),
        message: t(`portal.zevo.store.confirm${isGift ? "Gift" : "Purchase"}Message`, { ...named, amount }),
        yes: t("portal.zevo.store.confirmAction"),
      });
      return isAgreed ? first : undefined;
    }
    // Reached only if no price is affordable.
    const [cheapest] = options;
    // Passes on the missing amount: a price of 30 with a balance of 12 gives 18. `void` turns the
    // result into undefined, so the purchase ends here.
    if (cheapest?.currency === "real") return void showShortage(cheapest.amount - balances.real);
    // The amount stays empty if the item has no spend options at all.
    const amount = cheapest ? price.format(cheapest) : "";
    await dialog.alert({
      title: t("portal.zevo.store.insufficientTitle"),
      message: t("portal.zevo.store.insufficientMessage", { amount }),
    });
  };

  return {
    isRunning,
    buy: async () => {
      // Undefined covers a declined dialog as well as a shortage, and the player has already seen
      // a message for the latter.
      const seen = await askForPrice();
      if (seen) await run(seen);
    },
  };
}
