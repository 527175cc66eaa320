import type { Translate } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";

/** Nobody who can't get in should be left alone with it. */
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
