import { getTranslation, type TextKey } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { dialog } from "core/ui/dialog";

/** Opens a location in the device's maps app, or explains why there is none. */
export async function openMap(address: string, words: { title: TextKey; missing: TextKey }): Promise<void> {
  if (address && (await openAddress(address))) return;
  const { find, t } = getTranslation();
  const failed = t("portal.channelDetailsSadhu.alerts.routeOpenMapFailed");
  const message = address ? failed : find(words.missing);
  await dialog.alert({ title: find(words.title) ?? t("common.error"), message });
}
