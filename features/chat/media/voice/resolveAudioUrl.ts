import { getMediaUrl } from "core/api/media";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { buildValue } from "platform/buildValues";

const audioExtension = /\.(m4a|mp3|wav|aac|ogg|webm)$/;

export const hasAudioExtension = (text = ""): boolean =>
  audioExtension.test(
    text
      .trim()
      .toLowerCase()
      .replace(/[?#].*$/s, ""),
  );

/** Whether the text is a single address. */
const isAddress = (text: string): boolean => /^(https?:\/\/|file:\/\/|\/uploads\/)\S+$/i.test(text);

/** Returns the address of a voice message's sound, or undefined for other messages. */
export function resolveAudioUrl(item: DisplayMessage): string | undefined {
  const { type = "text", mimeType = "", fileName, text } = item;
  const content = item.content?.trim() ?? "";
  const address = content || (isAddress(text.trim()) ? text.trim() : "");
  // Texts mention sound files, too: "listen to kirtan.mp3".
  if (type === "text" && !isAddress(address)) return undefined;
  const isVoice =
    type.toLowerCase() === "audio" ||
    mimeType.toLowerCase().startsWith("audio/") ||
    [fileName, content, text].some(hasAudioExtension);
  return isVoice && address ? applyAudioHostFallback(getMediaUrl(address) ?? address) : undefined;
}

/** Replaces the CDN in the address of a voice message with the storage behind it. */
function applyAudioHostFallback(address: string): string {
  const [network, storage] = ["MEDIA_CDN_URL", "MEDIA_STORAGE_URL"].map(buildValue);
  const folder = `${network}/messages/audio/`;
  return network && storage && address.startsWith(folder)
    ? `${storage}/messages/audio/${address.slice(folder.length)}`
    : address;
}
