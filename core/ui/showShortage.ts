import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "./dialog";

/**
 * Tells the user how many QMX are missing, if known, and how to get more. Links to the invitations. `reason` is the
 * server's message.
 */
export async function showShortage(missing?: number, reason = ""): Promise<void> {
  const { t, language } = getTranslation();
  const isGoing = await dialog.confirm({
    title: missing
      ? t("wallet.shortage.missing", { amount: getFormat(language).amount(missing) })
      : t("wallet.shortage.title"),
    message: [reason, t("wallet.shortage.sources")].filter(Boolean).join("\n\n"),
    yes: t("wallet.shortage.invite"),
  });
  if (isGoing) open("InviteFriends");
}
