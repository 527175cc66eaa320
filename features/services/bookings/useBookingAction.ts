import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { servicesKeys } from "../servicesQueries";

interface Words {
  /** Asks first. */
  confirm?: () => Promise<boolean>;
  done: TextKey;
  failed: TextKey;
}

/** Moves a booking on. That also moves money, and the hours that are free. */
export function useBookingAction(move: () => Promise<unknown>, { confirm, done, failed }: Words) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Until the list shows it too, nobody can do it again.
  const [isDone, setDone] = useState(false);
  const action = useAction(move, {
    confirm,
    invalidates: [servicesKeys.bookings(userId), servicesKeys.all(userId), [userId, "wallet"]],
    onSuccess: () => {
      setDone(true);
      void dialog.alert({ title: t("common.success"), message: t(done) });
    },
    onFailure: (error) => showFailure(error, failed),
    whileOpen: true,
  });
  return { ...action, isRunning: action.isRunning || isDone };
}
