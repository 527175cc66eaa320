import type { SupportAttachment } from "core/support/supportRecords";
import { supportService } from "core/support/supportService";
import type { PickedFile } from "platform/files.types";
import { Platform } from "react-native";

const stored = new WeakMap<PickedFile, SupportAttachment>();

/** Uploads a photo before its message. A retry reuses the upload, so its request is identical to the first one. */
export async function attach(photo?: PickedFile) {
  if (!photo) return { attachmentUrl: "", attachmentMimeType: "" };
  const { url, contentType } = stored.get(photo) ?? (await supportService.uploadAttachment(photo));
  stored.set(photo, { url, contentType });
  return { attachmentUrl: url, attachmentMimeType: contentType || photo.type || "image/jpeg" };
}

/** Device data sent with each message, to help the support. */
export const device = {
  devicePlatform: Platform.OS,
  deviceOs: Platform.OS,
  deviceOsVersion: String(Platform.Version ?? ""),
};
