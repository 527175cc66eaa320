import { id, type Json, number, text, whole } from "core/api/records";
import type { MapMarker } from "core/map/map.types";

/** A stored message, to a person or in a room, as the server answers and delivers it. */
export interface ChatMessage {
  ID: number;
  /** 0 is the assistant. */
  senderId: number;
  recipientId?: number;
  roomId?: number;
  type: MessageKind;
  /** The text, in Markdown, or the address of the medium: show and open that through `getMediaUrl`. */
  content: string;
  fileName?: string;
  /** In bytes. */
  fileSize?: number;
  mimeType?: string;
  /** Of a voice message or a video circle, in seconds. */
  duration?: number;
  mapData?: MapData;
  CreatedAt: string;
  /** When the recipient read it. */
  readAt?: string;
  /** In rooms: what the author is called. */
  senderName?: string;
}

/** Later versions may send others; they are shown as texts. */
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

/** What else belongs to a message. */
export interface MapData {
  /** Of a voice message, once it was asked for. */
  transcript?: { text: string };
  /** "expired", in any case of letters, when the server has removed a video circle. */
  mediaStatus?: string;
  contact?: SharedContact;
  /** Places that the message speaks of. */
  markers?: Pick<MapMarker, "id" | "type" | "latitude" | "longitude">[];
}

/** The person whom a contact card presents. */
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
