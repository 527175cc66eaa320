import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { watchFullStorage } from "platform/fullStorage";

/** Once: whoever has heard of it can go on until they close the page. */
export function tellOfFullStorage(): void {
  let isTold = false;
  watchFullStorage(() => {
    if (isTold) return;
    isTold = true;
    const { t } = getTranslation();
    void dialog.alert({ title: t("app.fullStorage.title"), message: t("app.fullStorage.message") });
  });
}
