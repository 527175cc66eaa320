import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { servicesKeys } from "./servicesQueries";

export interface Words {
  /** Called before the action. Resolves to false to cancel. */
  confirm?: () => Promise<boolean>;
  done: TextKey;
  failed: TextKey;
}

/**
 * Action on a service or a booking that shows its result. Also refreshes the wallet and free times, which it may
 * change.
 */
export function useServicesAction(
  work: () => Promise<unknown>,
  { confirm, done, failed }: Words,
  onDone?: () => void,
) {
  const { t } = useTranslation();
  const userId = useUserId();
  return useAction(work, {
    confirm,
    invalidates: [servicesKeys.bookings(userId), servicesKeys.all(userId), [userId, "wallet"]],
    onSuccess: () => {
      onDone?.();
      void dialog.alert({ title: t("common.success"), message: t(done) });
    },
    onFailure: (error) => showFailure(error, failed),
    whileOpen: true,
  });
}
