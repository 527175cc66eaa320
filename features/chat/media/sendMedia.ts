import { generateRequestID } from "core/api/http";
import type { Contact } from "core/directory/contact";
import { log } from "core/log";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { showFailure } from "core/ui/showFailure";
import { removeOwnItem } from "../state/ownItems";
import { deliver } from "../state/sending";
import type { MediaAttachment } from "./MediaSending";
import { mediaService } from "./mediaService";
import { openUpload } from "./uploads";
import { keepMedia } from "./waiting";

/** Shows the medium as on its way and sends it. When that fails, it waits in the composer and the person hears why. */
export async function sendMedia(userId: number, peer: Contact, attachment: MediaAttachment): Promise<void> {
  const { uri, name, size, ...facts } = attachment;
  const item: DisplayMessage = {
    ...facts,
    id: `upload_${generateRequestID()}`,
    text: "",
    content: uri,
    fileName: name,
    fileSize: size,
    sender: "user",
    uploading: true,
    createdAt: new Date().toISOString(),
  };
  const { signal, onProgress, close } = openUpload(item.id);
  const isCircle = attachment.type === "video_circle";
  const send = isCircle ? mediaService.uploadVideoCircle : mediaService.uploadMedia;
  try {
    await deliver(userId, peer, item, async () => {
      const message = await send(attachment, { senderId: userId, recipientId: peer.ID, onProgress, signal });
      return { ...message, duration: message.duration ?? attachment.duration };
    });
  } catch (error) {
    const pair = { userId, peerId: peer.ID };
    if (!removeOwnItem(pair, item.id)) return; // deleted meanwhile, or only the answer was lost
    keepMedia(pair, attachment);
    if (signal.aborted) return; // with the session
    log.failure("Failed to send media:", error);
    showFailure(error, "chat.media.uploadFailed");
  } finally {
    close();
  }
}
