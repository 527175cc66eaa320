import type { Contact } from "core/directory/contact";
import { log } from "core/log";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { showFailure } from "core/ui/showFailure";
import { removeOwnItem } from "../state/ownItems";
import { deliver } from "../state/sending";
import type { KeptMedia } from "./MediaSending";
import { mediaService } from "./mediaService";
import { isUploading, openUpload } from "./uploads";
import { forgetMedia } from "./waiting";

/** Shows the medium as on its way and sends it. When that fails, it waits in the composer and the person hears why. */
export async function sendMedia(userId: number, peer: Contact, media: KeptMedia): Promise<void> {
  if (isUploading(media.id)) return; // pressed twice
  const { uri, name, size, ...facts } = media;
  const item: DisplayMessage = {
    ...facts,
    text: "",
    content: uri,
    fileName: name,
    fileSize: size,
    sender: "user",
    uploading: true,
    createdAt: new Date().toISOString(),
  };
  const { signal, onProgress, close } = openUpload(item.id);
  const isCircle = media.type === "video_circle";
  const send = isCircle ? mediaService.uploadVideoCircle : mediaService.uploadMedia;
  try {
    await deliver(userId, peer, item, async () => {
      const message = await send(media, { senderId: userId, recipientId: peer.ID, onProgress, signal });
      return { ...message, duration: message.duration ?? media.duration };
    });
    void forgetMedia(userId, media.id);
  } catch (error) {
    // Deleted meanwhile, or only the answer was lost.
    if (!removeOwnItem({ userId, peerId: peer.ID }, item.id)) return;
    if (signal.aborted) return; // with the session
    log.failure("Failed to send media:", error);
    showFailure(error, "chat.media.uploadFailed");
  } finally {
    close();
  }
}
