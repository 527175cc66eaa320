import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { enter, signIn } from "./signIn";

/** Signs in with what was typed. Who is refused can go on to the support from there. */
export function useEmailSignIn(email: string, password: string) {
  const { t } = useTranslation();
  const title = t("common.error");

  const offerHelp = async (error: unknown) => {
    const wantsHelp = await dialog.confirm({
      title,
      message: failureText(error, t, t("auth.loginScreen.errors.loginFailed")),
      yes: t("auth.loginScreen.supportCta"),
      no: t("common.close"),
      isOffer: true,
    });
    if (wantsHelp) open("SupportHome", { entryPoint: "login" });
  };
  const { run, isRunning } = useAction(async () => enter(await signIn(email, password)), {
    onFailure: offerHelp,
  });

  const submit = () => {
    if (email.trim() && password) return void run();
    void dialog.alert({ title, message: t("auth.loginScreen.errors.fillRequired") });
  };
  return { submit, isRunning };
}
