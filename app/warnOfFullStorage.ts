import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { watchFullStorage } from "platform/fullStorage";

/** Warns once per launch that the storage is full: what can't be stored is lost when the app closes. */
export function warnOfFullStorage(): void {
  let isTold = false;
  watchFullStorage(() => {
    if (isTold) return;
    isTold = true;
    const { t } = getTranslation();
    void dialog.alert({ title: t("app.fullStorage.title"), message: t("app.fullStorage.message") });
  });
}
