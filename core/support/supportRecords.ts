import { flag, id, type Json, number, text } from "core/api/records";
import type { PreacherQuestion, SupportMessage, SupportTicket } from "./support.types";

export const readTicket = (ticket: Json): SupportTicket => ({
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

export const readMessage = (message: Json): SupportMessage => ({
  ID: id(message.ID),
  direction: text(message.direction) === "outbound" ? "outbound" : "inbound",
  text: text(message.text),
  caption: text(message.caption),
  mediaUrl: text(message.mediaUrl),
  source: text(message.source),
  sentAt: text(message.sentAt),
  CreatedAt: text(message.CreatedAt),
});

export const readQuestion = (question: Json): PreacherQuestion => ({
  id: id(question.id),
  subject: text(question.subject),
  excerpt: text(question.excerpt),
  voteCount: number(question.voteCount),
  myVote: flag(question.myVote),
  createdAt: text(question.createdAt),
});
