import { UserError } from "core/api/failure";
import { exchange } from "core/api/http";
import { pickDocument, pickPhoto, pickVideo } from "core/files/pick";
import { upload } from "core/files/upload";
import { getTranslation } from "core/language/useTranslation";
import { reportNetworkFailure } from "core/network/networkHealth";
import { inSession } from "core/session/tokens";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";
import type { OnProgress, PickedFile } from "platform/files.types";
import { messageService } from "../messages/messageService";
import type { MediaAttachment } from "./MediaSending";
import { normalizeMediaMimeType } from "./mimeTypes";

interface Sending {
  senderId: number;
  recipientId?: number;
  roomId?: number;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

const photoSize = { maxWidth: 1024, maxHeight: 1024, quality: 0.8 };
/** In seconds. */
const longestCircle = 60;

const office = "application/vnd.openxmlformats-officedocument";
const documents = [
  "application/pdf",
  "application/msword",
  `${office}.wordprocessingml.document`,
  "application/vnd.ms-excel",
  `${office}.spreadsheetml.sheet`,
];

/** Picks, records and uploads attachments. Pickers return undefined if the user cancels. */
export const mediaService = {
  takePhoto: (onChosen?: () => void) => openPhoto("camera", onChosen),
  pickImage: () => openPhoto("library"),
  recordVideoCircle: () => openVideoCircle("camera"),
  pickVideoCircle: () => openVideoCircle("library"),

  async pickDocument(): Promise<MediaAttachment | undefined> {
    const file = await pickDocument(documents);
    return file && toAttachment("document", file);
  },

  /** Uploads a photo, a document or a voice message. One request carries both file and message. */
  async uploadMedia(attachment: MediaAttachment, sending: Sending): Promise<ChatMessage> {
    const { uri, name, type, duration } = attachment;
    const { senderId, recipientId, roomId, onProgress, signal } = sending;
    const file = { uri, name, type: normalizeMediaMimeType(attachment) };
    const fields = {
      type,
      senderId: String(senderId),
      duration: duration ? String(duration) : undefined,
      recipientId: recipientId ? String(recipientId) : undefined,
      roomId: roomId ? String(roomId) : undefined,
    };
    return readMessage(await upload("/messages/media", file, { fields, onProgress, signal }));
  },

  /** Uploads the video to the address that the server returns, then sends the message. */
  async uploadVideoCircle(attachment: MediaAttachment, sending: Sending): Promise<ChatMessage> {
    const { uri, name, size, duration = 0 } = attachment;
    const { recipientId, roomId, signal } = sending;
    const onProgress = (sent: number) => sending.onProgress?.(sent * 0.99); // the message follows
    const mimeType = normalizeMediaMimeType(attachment);
    const circle = {
      recipientId,
      roomId,
      type: "video_circle" as const,
      fileName: name,
      fileSize: size,
      mimeType,
    };
    const { uploadUrl, finalUrl, requiredHeaders } = await messageService.presignMedia({
      ...circle,
      durationSec: duration,
    });
    const headers = { "Content-Type": mimeType, ...requiredHeaders };
    const request = { method: "PUT", address: uploadUrl, headers, file: uri, onProgress, signal };
    const sent = exchange(request).catch((error) => {
      if (!signal?.aborted) reportNetworkFailure("network");
      throw error;
    });
    const { status } = await inSession(sent);
    if (status < 200 || status > 299) {
      reportNetworkFailure("upload_timeout");
      reportNetworkFailure("network");
      throw new Error(`CDN upload failed with status ${status}`);
    }
    return messageService.finalizeMedia({ ...circle, content: finalUrl, duration });
  },
};

export const toAttachment = (
  type: MediaAttachment["type"],
  { type: mimeType, ...file }: PickedFile,
): MediaAttachment => ({ ...file, type, mimeType });

async function openPhoto(
  from: "camera" | "library",
  onChosen?: () => void,
): Promise<MediaAttachment | undefined> {
  const photo = await pickPhoto(from, { ...photoSize, onChosen });
  return photo && toAttachment("image", photo);
}

async function openVideoCircle(from: "camera" | "library"): Promise<MediaAttachment | undefined> {
  const video = await pickVideo(from, { maxDuration: longestCircle });
  if (!video) return undefined;
  const { duration } = video;
  const { t } = getTranslation();
  if (!duration || duration > longestCircle) throw new UserError(t("chat.media.videoCircleTooLong"));
  return toAttachment("video_circle", video);
}
