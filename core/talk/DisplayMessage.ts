import type { ChatMessage, MessageKind } from "./ChatMessage";

/** An item in a conversation, with a user or with the assistant. */
export interface DisplayMessage
  extends Pick<ChatMessage, "senderName" | "fileName" | "fileSize" | "mimeType" | "duration" | "mapData"> {
  /** The server's id, or a local one with a prefix: "pending_", "user_", "ai_" ... */
  id: string;
  text: string;
  /** "bot" is the assistant. */
  sender: "user" | "other" | "bot";
  /** Only for the user's own messages to other users. */
  status?: "sending" | "sent" | "failed" | "seen";
  /** Undefined in conversations with the assistant: shown as text. */
  type?: MessageKind;
  /** The text, or the path of the media file: resolve it with `getMediaUrl`. */
  content?: string;
  createdAt?: string;
  /** The selected tab of a search prompt. */
  navTab?: string;
  /** A question that the assistant hasn't answered, so that the user can retry it. */
  unanswered?: string;
  /** Sources of the assistant's answer. */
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

/** A passage retrieved for an answer. */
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

/** Whether the media file is being uploaded. `content` is its local URI until then. */
export const isUploading = ({ status, type }: DisplayMessage): boolean =>
  status === "sending" && (type ?? "text") !== "text";

const mediaKinds = ["image", "audio", "video", "file", "document", "video_circle"];

/** Whether the message has any content to show. */
export function hasRenderableP2PMessagePayload({ type, content, fileName, mapData }: ChatMessage): boolean {
  if (content.trim()) return true;
  const kind = type.toLowerCase();
  if (kind === "contact_card") return mapData !== undefined;
  return mediaKinds.includes(kind) && Boolean(content || fileName || mapData);
}

/** Maps a message between two users to its display form for one of them. */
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
