import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";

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
  /** What a complaint is about. */
  reportType?: "user" | "content";
  reportedUserId?: number;
  reportedContentType?: string;
  reportedContentId?: number | string;
  /** Makes the ticket a question to this preacher. */
  targetPreacherId?: number;
  attachmentUrl: string;
  attachmentMimeType: string;
  /** Sent twice, it is still one ticket. */
  clientRequestId: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

export interface SupportMessageRequest {
  message: string;
  attachmentUrl: string;
  attachmentMimeType: string;
  devicePlatform: string;
  deviceOs: string;
  deviceOsVersion: string;
}

export type SupportTicket = ReturnType<typeof readTicket>;
export const readTicket = (ticket: Json) => ({
  ID: id(ticket.ID),
  ticketNumber: text(ticket.ticketNumber),
  subject: text(ticket.subject),
  status: text(ticket.status),
  channel: text(ticket.channel),
  lastMessagePreview: text(ticket.lastMessagePreview),
  lastMessageAt: text(ticket.lastMessageAt),
  UpdatedAt: text(ticket.UpdatedAt),
  unreadCount: number(ticket.unreadCount),
  entryPoint: text(ticket.entryPoint),
});

export type SupportMessage = ReturnType<typeof readMessage>;
const readMessage = (message: Json) => ({
  ID: id(message.ID),
  /** "outbound" is what the user wrote. */
  direction: oneOf(message.direction, ["outbound", "inbound"]) ?? "inbound",
  text: text(message.text),
  caption: text(message.caption),
  mediaUrl: text(message.mediaUrl),
  source: text(message.source),
  sentAt: text(message.sentAt),
  CreatedAt: text(message.CreatedAt),
});

export type PreacherQuestion = ReturnType<typeof readQuestion>;
export const readQuestion = (question: Json) => ({
  id: id(question.id),
  subject: text(question.subject),
  excerpt: text(question.excerpt),
  voteCount: number(question.voteCount),
  myVote: flag(question.myVote),
  createdAt: text(question.createdAt),
});

export type CreatedSupportTicket = ReturnType<typeof readCreated>;
export const readCreated = ({ conversation }: Json) => ({
  conversation: { ID: id(conversation?.ID), ticketNumber: text(conversation?.ticketNumber) },
});

export type SupportConversation = ReturnType<typeof readConversation>;
export const readConversation = ({ ticket = {}, messages }: Json) => ({
  ticket: readTicket(ticket),
  messages: list(messages, readMessage),
});

export type SupportAttachment = ReturnType<typeof readAttachment>;
export const readAttachment = ({ url, contentType }: Json) => ({
  url: text(url),
  contentType: text(contentType),
});

export type QuestionVote = ReturnType<typeof readVote>;
export const readVote = ({ voted, votes }: Json) => ({ voted: flag(voted), votes: number(votes) });
