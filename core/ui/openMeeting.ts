import { getTranslation } from "core/language/useTranslation";
import { openAddress, withScheme } from "core/openAddress";
import { dialog } from "./dialog";

/** Opens the link of an online meeting. If that fails, shows the link as text. */
export async function openMeeting(link: string): Promise<void> {
  if (await openAddress(withScheme(link))) return;
  await dialog.alert({ title: getTranslation().t("common.error"), message: link });
}
