import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "./dialog";

/**
 * Tells whoever can't pay how many QMX are missing, if that is known, and how more come; leads to the invitations. `reason`
 * is what the server says of it.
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
