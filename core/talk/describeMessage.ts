import { getTranslation, type Translate } from "core/language/useTranslation";
import type { ChatMessage } from "./ChatMessage";
import type { DisplayMessage } from "./DisplayMessage";

const media = {
  image: "chat.image",
  audio: "chat.waiting.voice",
  video_circle: "chat.circle.title",
  file: "chat.document",
  document: "chat.document",
  contact_card: "chat.contact",
} as const;

/** Text of a message for screen readers. For media that is the kind, as their text is a URL. */
export function describeMessage(
  { type = "text", text, fileName }: Pick<DisplayMessage, "type" | "text" | "fileName">,
  t: Translate,
): string {
  const kind = media[type.toLowerCase() as keyof typeof media];
  if (!kind) return fileName || text;
  return kind === "chat.document" && fileName ? `${t(kind)}: ${fileName}` : t(kind);
}

/** Preview of a message, for notifications and for the inbox until the server provides its own. */
export const getPreviewText = ({ type, content, fileName }: ChatMessage): string =>
  describeMessage({ type, text: content, fileName }, getTranslation().t);
