/*
 * Runs the developer login as an action and reports its outcome in a dialog. A result other than
 * "online" is announced as an offline sign-in, and a failure is shown with its own error text.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { loadCode } from "platform/lazyCode";

/** Users never see this button, so its code is loaded only when it is pressed. */
const logIn = async () => (await loadCode(() => import("./developerLogin"))).logInDeveloper();

export function useDeveloperLogin() {
  const { t } = useTranslation();
  return useAction(logIn, {
    onSuccess(place) {
      if (place === "online") return;
      void dialog.alert({ title: t("auth.devMode.title"), message: t("auth.devMode.signedInOffline") });
    },
    onFailure(error) {
      // A thrown value needn't be an Error, so others are turned into text.
      const detail = error instanceof Error ? error.message : String(error);
      const message = `${t("auth.devMode.failed")}: ${detail}`;
      void dialog.alert({ title: t("auth.devMode.errorTitle"), message });
    },
  });
}
