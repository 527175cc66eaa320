import { id, type Json, number, text, whole } from "core/api/records";
import type { MapMarker } from "core/map/map.types";

/** A message between users or in a room, as the server returns and delivers it. */
export interface ChatMessage {
  ID: number;
  /** 0 for the assistant. */
  senderId: number;
  recipientId?: number;
  roomId?: number;
  type: MessageKind;
  /** The text (Markdown), or the path of the media file: resolve it with `getMediaUrl`. */
  content: string;
  fileName?: string;
  /** In bytes. */
  fileSize?: number;
  mimeType?: string;
  /** For voice messages and video circles, in seconds. */
  duration?: number;
  mapData?: MapData;
  CreatedAt: string;
  /** When the recipient has read it. */
  readAt?: string;
  /** The author's name; only in rooms. */
  senderName?: string;
}

/** Unknown kinds of later versions are shown as text. */
export type MessageKind =
  | "text"
  | "image"
  | "audio"
  | "video"
  | "file"
  | "document"
  | "video_circle"
  | "contact_card"
  | (string & {});

/** Additional data of a message. */
export interface MapData {
  /** Transcript of a voice message, if one was requested. */
  transcript?: { text: string };
  /** "expired" (in any case) if the server has deleted a video circle. */
  mediaStatus?: string;
  contact?: SharedContact;
  /** Places mentioned in the message. */
  markers?: Pick<MapMarker, "id" | "type" | "latitude" | "longitude">[];
}

/** The user on a contact card. */
interface SharedContact {
  id: number;
  spiritualName: string;
  karmicName: string;
  nickname: string;
  city: string;
  country: string;
}

export function readMessage(record: Json): ChatMessage {
  return {
    ID: id(record.id) || id(record.ID),
    senderId: number(record.senderId),
    recipientId: id(record.recipientId) || undefined,
    roomId: id(record.roomId) || undefined,
    type: text(record.type) || "text",
    content: text(record.content) || text(record.text),
    fileName: text(record.fileName) || undefined,
    fileSize: number(record.fileSize) || undefined,
    mimeType: text(record.mimeType) || undefined,
    duration: number(record.duration) || undefined,
    mapData: record.mapData ? whole<MapData>(record.mapData) : undefined,
    CreatedAt: text(record.createdAt) || text(record.CreatedAt) || new Date().toISOString(),
    readAt: text(record.readAt) || undefined,
    senderName: text(record.senderName) || undefined,
  };
}
