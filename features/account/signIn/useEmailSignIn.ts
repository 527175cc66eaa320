/*
 * Holds the typed e-mail and password and connects them to the sign-in request. Submitting hands
 * the first missing field, if there is one, to the form's check together with the action to run. A
 * failed action opens a dialog that can lead on to the support screen.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { type Fault, useFault } from "core/ui/FormField";
import { useState } from "react";
import { enter, signIn } from "./signIn";

const empty = { email: "", password: "" };

/** Signs in with the typed values. After an error the user can go on to the support. */
export function useEmailSignIn() {
  const { t } = useTranslation();
  const [values, setValues] = useState(empty);
  const { check, formOf } = useFault<typeof empty>();

  const offerHelp = async (error: unknown) => {
    const wantsHelp = await dialog.confirm({
      title: t("common.error"),
      message: failureText(error, t, t("auth.loginScreen.errors.loginFailed")),
      yes: t("auth.loginScreen.supportCta"),
      no: t("common.close"),
      isOffer: true,
    });
    if (wantsHelp) open("SupportHome", { entryPoint: "login" });
  };
  // Both steps form one action, so an error while entering the session ends in offerHelp too.
  const { run, isRunning } = useAction(async () => enter(await signIn(values.email, values.password)), {
    onFailure: offerHelp,
  });

  const form = formOf(values, (changes) => setValues((now) => ({ ...now, ...changes })));
  return { form, submit: () => check(findFault(values), run), isRunning };
}

function findFault({ email, password }: typeof empty): Fault<typeof empty> | undefined {
  // An e-mail of mere spaces counts as missing, but such a password passes, as it is sent
  // untrimmed. With both fields empty, the fault names the e-mail.
  if (email.trim() && password) return undefined;
  return { field: email.trim() ? "password" : "email", text: "auth.loginScreen.errors.fillRequired" };
}
