/*
 * Defines what the support desk sends and receives: the request bodies, and the readers that turn
 * the server's JSON into typed records. The response types are derived from their readers with
 * `ReturnType`, so a field is added or renamed in the reader alone. The request types and the
 * config are plain interfaces and check nothing at run time.
 */
import { choice, flag, id, type Json, list, number, shape, text } from "core/api/records";

/**
 * Each setting may be absent, also within `channels`, so code that uses one has to handle
 * undefined.
 */
export interface SupportConfig {
  appEntryEnabled?: boolean;
  appEntryRolloutPercent?: number;
  appEntryEligible?: boolean;
  telegramBotUrl?: string;
  channelUrl?: string;
  slaTextRu?: string;
  slaTextEn?: string;
  slaTextHi?: string;
  languages?: string[];
  channels?: { telegram?: boolean; inAppTicket?: boolean };
}

export interface SupportTicketRequest {
  subject: string;
  message: string;
  contact: string;
  name: string;
  entryPoint: string;
  /** Subject of a complaint. */
  reportType?: "user" | "content";
  reportedUserId?: number;
  reportedContentType?: string;
  reportedContentId?: number | string;
  /** The ticket becomes a question to this preacher. */
  targetPreacherId?: number;
  attachmentUrl: string;
  attachmentMimeType: string;
  /** Idempotency key. */
  clientRequestId: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

/**
 * Unlike a new ticket, a reply has no field for an idempotency key.
 */
export interface SupportMessageRequest {
  message: string;
  attachmentUrl: string;
  attachmentMimeType: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

export type SupportTicket = ReturnType<typeof readTicket>;
export const readTicket = shape({
  ID: id,
  ticketNumber: text,
  subject: text,
  status: text,
  channel: text,
  lastMessagePreview: text,
  lastMessageAt: text,
  UpdatedAt: text,
  unreadCount: number,
  entryPoint: text,
});

export type SupportMessage = ReturnType<typeof readMessage>;
/**
 * Not exported, as messages are read only as part of a conversation.
 */
const readMessage = shape({
  ID: id,
  /** Messages of the user are "outbound". */
  direction: choice(["outbound", "inbound"], "inbound"),
  text,
  caption: text,
  mediaUrl: text,
  source: text,
  sentAt: text,
  CreatedAt: text,
});

export type PreacherQuestion = ReturnType<typeof readQuestion>;
export const readQuestion = shape({
  id,
  subject: text,
  excerpt: text,
  voteCount: number,
  myVote: flag,
  createdAt: text,
});

export type CreatedSupportTicket = ReturnType<typeof readCreated>;
export const readCreated = shape({
  conversation: shape({ ID: id, ticketNumber: text }),
});

export type SupportConversation = ReturnType<typeof readConversation>;
/**
 * Without a ticket in the answer, the reader gets an empty record, so the result still has a
 * `ticket`. The default applies to undefined only, not to null.
 */
export const readConversation = ({ ticket = {}, messages }: Json) => ({
  ticket: readTicket(ticket),
  messages: list(messages, readMessage),
});

export type SupportAttachment = ReturnType<typeof readAttachment>;
export const readAttachment = shape({
  url: text,
  contentType: text,
});

export type QuestionVote = ReturnType<typeof readVote>;
export const readVote = shape({ voted: flag, votes: number });
