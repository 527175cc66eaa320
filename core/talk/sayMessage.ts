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

/** A message for who listens: the text of a picture would be its address. */
export function sayMessage(
  { type = "text", text, fileName }: Pick<DisplayMessage, "type" | "text" | "fileName">,
  t: Translate,
): string {
  const kind = media[type.toLowerCase() as keyof typeof media];
  if (!kind) return fileName || text;
  return kind === "chat.document" && fileName ? `${t(kind)}: ${fileName}` : t(kind);
}

/** What a notice shows of a message, and an inbox before the server has said it better. */
export const getPreviewText = ({ type, content, fileName }: ChatMessage): string =>
  sayMessage({ type, text: content, fileName }, getTranslation().t);
