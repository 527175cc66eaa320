import type { ChatMessage, MessageKind } from "./ChatMessage";

/** One item of the shown conversation, with a person or with the assistant. */
export interface DisplayMessage
  extends Pick<ChatMessage, "senderName" | "fileName" | "fileSize" | "mimeType" | "duration" | "mapData"> {
  /** The server's id, or one made on this device, which begins with a word: "pending_", "user_", "ai_" ... */
  id: string;
  text: string;
  /** "bot" is the assistant. */
  sender: "user" | "other" | "bot";
  /** Of one's own messages to a person. */
  status?: "sending" | "sent" | "failed" | "seen";
  /** None on what belongs to the assistant's conversation: shown as a text. */
  type?: MessageKind;
  /** The text, or the medium's address: show and open that through `getMediaUrl`. */
  content?: string;
  createdAt?: string;
  /** Of a search prompt: the tab that was chosen. */
  navTab?: string;
  /** The question to which no answer came: it can be asked again. */
  unanswered?: string;
  /** What the assistant's answer rests on. */
  assistantContext?: AssistantContext;
}

export interface AssistantContext {
  domains: string[];
  sources: RagSource[];
  confidence: number;
  language?: string;
  visibilityScope?: string;
  retrieverPath?: string;
}

/** A passage that was found for an answer. */
export interface RagSource {
  id: string;
  domain: string;
  sourceType?: string;
  sourceId?: string | number;
  title: string;
  snippet: string;
  sourceUrl?: string;
  score?: number;
  metadata?: Record<string, unknown>;
}

/** The medium is on its way to the server; until then `content` is its address on this device. */
export const isUploading = ({ status, type }: DisplayMessage): boolean =>
  status === "sending" && (type ?? "text") !== "text";

const mediaKinds = ["image", "audio", "video", "file", "document", "video_circle"];

/** Whether there is anything to show of a message. */
export function hasRenderableP2PMessagePayload({ type, content, fileName, mapData }: ChatMessage): boolean {
  if (content.trim()) return true;
  const kind = type.toLowerCase();
  if (kind === "contact_card") return mapData !== undefined;
  return mediaKinds.includes(kind) && Boolean(content || fileName || mapData);
}

/** A message between two people, as one of them sees it. */
export function normalizeP2PMessage(message: ChatMessage, userId: number): DisplayMessage {
  const { ID, senderId, type, content, fileName, fileSize, mimeType, duration, mapData, readAt } = message;
  const isOwn = senderId === userId;
  return {
    id: String(ID),
    text: content,
    content,
    sender: isOwn ? "user" : "other",
    status: isOwn ? (readAt ? "seen" : "sent") : undefined,
    type,
    fileName,
    fileSize,
    mimeType,
    duration,
    mapData,
    createdAt: message.CreatedAt,
  };
}
