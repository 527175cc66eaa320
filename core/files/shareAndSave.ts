import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import type { SharedContent } from "platform/files.types";
import type { FilePart } from "platform/formData.types";
import { saveToDevice as save } from "platform/saveToDevice";
import { share as openSheet } from "platform/share";
import { cleanFileName } from "./fileName";

/** Saves a local or remote file to the device, outside the app. Returns false if the user cancelled. */
export async function saveToDevice({ uri, name }: Pick<FilePart, "uri" | "name">): Promise<boolean> {
  const { t } = getTranslation();
  const reason = {
    title: t("file.permissionTitle"),
    message: t("file.permissionMsg"),
    buttonPositive: t("common.ok"),
    buttonNegative: t("common.cancel"),
  };
  const outcome = await save({ uri, name: cleanFileName(name) || "file" }, { reason });
  if (outcome === "refused") throw new UserError(t("file.permissionDenied"));
  return outcome === "saved";
}

/** Opens the share sheet with a text, a link or a file. Returns false if the user cancelled. */
export async function share(content: SharedContent): Promise<boolean> {
  const outcome = await openSheet(content);
  if (outcome === "copied") await dialog.alert({ title: getTranslation().t("app.files.copied") });
  return outcome !== "dismissed";
}
