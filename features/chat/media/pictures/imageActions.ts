import { UserError } from "core/api/failure";
import { getMediaUrl } from "core/api/media";
import { cleanFileName } from "core/files/fileName";
import { saveToDevice, share } from "core/files/shareAndSave";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { openAddress } from "core/openAddress";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";

/** Saves a picture of a chat on the device. `fileName` may be the assistant's description of it. */
export async function downloadImage(fromUrl: string, fileName = ""): Promise<void> {
  const { t } = getTranslation();
  const uri = getMediaUrl(fromUrl) ?? fromUrl;
  try {
    const isSaved = await saveToDevice({ uri, name: nameImage(fileName) });
    if (isSaved) await dialog.alert({ title: t("common.success"), message: t("file.downloadSuccess") });
  } catch (error) {
    log.failure("Failed to save a picture:", error);
    const title = t("common.error");
    if (error instanceof UserError) return dialog.alert({ title, message: error.message });
    const yes = t("file.openInBrowser");
    const wantsBrowser = await dialog.confirm({ title, message: t("file.downloadError"), yes });
    if (wantsBrowser && !(await openAddress(uri)))
      await dialog.alert({ title, message: t("chat.media.openImageFailed") });
  }
}

function nameImage(given: string): string {
  const name = cleanFileName(given) || `image_${Date.now()}`;
  return /\.\w{2,5}$/.test(name) ? name : `${name}.jpg`;
}

/** Opens the share sheet with the address of a picture. */
export async function shareImage(url: string): Promise<void> {
  const { t } = getTranslation();
  try {
    await share({
      title: t("file.shareTitle"),
      message: t("file.shareMessage"),
      url: getMediaUrl(url) ?? url,
    });
  } catch (error) {
    log.failure("Failed to share a picture:", error);
    await showProblem(t("file.shareError"));
  }
}
