import { getTranslation } from "core/language/useTranslation";
import { openAddress, withScheme } from "core/openAddress";
import { dialog } from "./dialog";

/** Opens the page on which people meet. What can't be opened here can still be read, and typed elsewhere. */
export async function openMeeting(link: string): Promise<void> {
  if (await openAddress(withScheme(link))) return;
  await dialog.alert({ title: getTranslation().t("common.error"), message: link });
}
