import { statusOf } from "core/api/failure";
import type { Translate } from "core/language/useTranslation";
import { open, startAt } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { getProfileSaveErrorText } from "../profile/profileFailures";

/** Shows why an account couldn't be created. If it exists already, the dialog leads to the log-in. */
export async function tellAccountFailure(error: unknown, t: Translate): Promise<void> {
  const message = getProfileSaveErrorText(error, t, "user", t("registration.operationFailed"));
  if (statusOf(error) !== 409) return tellRegistrationFailure(message, t);
  const question = { title: t("common.error"), message };
  const wantsIn = await dialog.confirm({
    ...question,
    yes: t("registration.loginCta"),
    no: t("common.close"),
  });
  if (wantsIn) startAt("Login");
}

/** Shows an error and offers support. */
export async function tellRegistrationFailure(message: string, t: Translate): Promise<void> {
  const wantsSupport = await dialog.confirm({
    title: t("common.error"),
    message,
    yes: t("registration.supportCta"),
    no: t("common.close"),
    isOffer: true,
  });
  if (wantsSupport) open("SupportHome", { entryPoint: "register" });
}
