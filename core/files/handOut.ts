import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import type { SharedContent } from "platform/files.types";
import type { FilePart } from "platform/formData.types";
import { saveToDevice as save } from "platform/saveToDevice";
import { share as openSheet } from "platform/share";

/**
 * Keeps a file of this device or of a server where the person finds it outside the app. `onProgress` is told the share
 * that is done, from 0 to 1. False when the person changed their mind.
 */
export function saveToDevice(
  { uri, name }: Pick<FilePart, "uri" | "name">,
  onProgress?: (done: number) => void,
): Promise<boolean> {
  return save({ uri, name: name.replace(/[/\\]/g, "_") }, onProgress);
}

/** Hands a text, an address or a file to another app. False when the person changed their mind. */
export async function share(content: SharedContent): Promise<boolean> {
  const outcome = await openSheet(content);
  if (outcome === "copied") await dialog.alert({ title: getTranslation().t("app.files.copied") });
  return outcome !== "dismissed";
}
