import { ApiFailure } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { useState } from "react";

/**
 * For orders whose answer may get lost. Sent again unchanged, it is the same order for the server. Changed, it would be a
 * second one, so that is asked first.
 */
export function useLostOrder(order: object) {
  const [lost, setLost] = useState<string>();
  const isSecond = lost !== undefined && lost !== JSON.stringify(order);
  return {
    confirm: async (message: string, yes: string): Promise<boolean> => {
      const { t } = getTranslation();
      return (
        !isSecond || dialog.confirm({ title: t("market.checkout.secondTitle"), message, yes, isOffer: true })
      );
    },
    remember: (error: unknown) => {
      const wasSent = error instanceof ApiFailure && error.request.method === "POST";
      if (wasSent && error.isInDoubt) setLost(JSON.stringify(order));
    },
  };
}
