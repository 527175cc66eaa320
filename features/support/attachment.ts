import type { SupportAttachment } from "core/support/supportRecords";
import { supportService } from "core/support/supportService";
import type { PickedFile } from "platform/files.types";
import { Platform } from "react-native";

const stored = new WeakMap<PickedFile, SupportAttachment>();

/** Sends a photo ahead of the words that go with it. Another try sends it no second time, and so is the same request. */
export async function attach(photo?: PickedFile) {
  if (!photo) return { attachmentUrl: "", attachmentMimeType: "" };
  const { url, contentType } = stored.get(photo) ?? (await supportService.uploadAttachment(photo));
  stored.set(photo, { url, contentType });
  return { attachmentUrl: url, attachmentMimeType: contentType || photo.type || "image/jpeg" };
}

/** From which device people write: the desk answers better when it knows. */
export const device = {
  devicePlatform: Platform.OS,
  deviceOs: Platform.OS,
  deviceOsVersion: String(Platform.Version ?? ""),
};
