import type { Contact } from "core/directory/contact";
import { unsentFiles } from "core/files/unsentFiles";
import type { ChatMessage } from "core/talk/ChatMessage";
import { changeComposer, getComposer, type Unsent } from "core/talk/drafts";
import { sendWaiting } from "core/talk/sending";
import { createUnsent, findUnsent } from "core/talk/unsent";
import { showFailure } from "core/ui/showFailure";
import { historyWith, type Pair, talkWith } from "../state/directMessages";
import { showStored } from "../state/messageActions";
import type { MediaAttachment } from "./MediaSending";
import { mediaService } from "./mediaService";
import { openUpload } from "./uploads";

/** Stores an attachment in the composer of its conversation. It survives a restart of the app. */
export function keepMedia(pair: Pair, { uri, name, size, ...facts }: MediaAttachment): Unsent {
  const talk = talkWith(pair);
  const medium = { ...facts, text: "", content: uri, fileName: name, fileSize: size };
  const item = createUnsent("upload", medium);
  unsentFiles.keep(pair.userId, item.id, uri);
  const { text, unsent } = getComposer(talk);
  changeComposer(talk, { text, unsent: [...unsent, item] });
  return item;
}

/**
 * Sends a stored attachment and shows its progress. If that fails, it returns to the composer and the user sees why.
 */
export async function sendMedia(userId: number, peer: Contact, { id }: Unsent): Promise<void> {
  const pair = { userId, peerId: peer.ID };
  if (findUnsent(talkWith(pair), id)?.status !== "failed") return; // double tap
  const { signal, onProgress, close } = openUpload(id);
  const outlet = {
    history: historyWith(pair),
    async post(item: Unsent) {
      const isCircle = item.type === "video_circle";
      const send = isCircle ? mediaService.uploadVideoCircle : mediaService.uploadMedia;
      const medium = await readAttachment(pair, item);
      const message = await send(medium, { senderId: userId, recipientId: peer.ID, onProgress, signal });
      return { ...message, duration: message.duration ?? item.duration };
    },
    show: (message: ChatMessage) => showStored(userId, peer, message),
    tellFailure(error: unknown) {
      if (!signal.aborted) showFailure(error, "chat.media.uploadFailed"); // or the session has ended
    },
  };
  await sendWaiting(outlet, id);
  close();
}

async function readAttachment(pair: Pair, item: Unsent): Promise<MediaAttachment> {
  const { id, type, content = "", fileName = "", fileSize = 0, mimeType = "", duration } = item;
  const uri = await unsentFiles.find(pair.userId, id, content);
  return { uri, type: type as MediaAttachment["type"], name: fileName, size: fileSize, mimeType, duration };
}
