import type { SupportMessage, SupportTicket } from "core/support/supportRecords";
import type { Core } from "../core/core";
import type { Database } from "../core/database";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";

interface NewTicket {
  user?: number;
  /** Makes the ticket a question to this preacher. */
  preacher?: number;
  subject: string;
  entryPoint: string;
  language: Language;
  /** Contact, device and subject, for the support team. */
  details: Record<string, unknown>;
  /** Idempotency key for retries. */
  requestId?: string;
}

interface NewMessage {
  text: string;
  mediaUrl?: string;
  isAnswer?: boolean;
  isRead?: boolean;
}

interface TicketRow {
  id: number;
  subject: string;
  status: string;
  entryPoint: string;
  preview: string;
  lastAt: number;
  unread: number;
}

interface MessageRow {
  id: number;
  isAnswer: number;
  text: string;
  mediaUrl: string;
  sentAt: number;
}

export function createSupportTables(db: Database) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS support_tickets (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      user INTEGER REFERENCES users ON DELETE CASCADE,
      preacher INTEGER REFERENCES users ON DELETE SET NULL,
      subject TEXT NOT NULL,
      status TEXT NOT NULL DEFAULT 'open',
      entryPoint TEXT NOT NULL,
      language TEXT NOT NULL,
      details TEXT NOT NULL,
      createdAt INTEGER NOT NULL
    );
    CREATE TABLE IF NOT EXISTS support_messages (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      ticket INTEGER NOT NULL REFERENCES support_tickets ON DELETE CASCADE,
      isAnswer INTEGER NOT NULL,
      isRead INTEGER NOT NULL,
      text TEXT NOT NULL,
      mediaUrl TEXT NOT NULL,
      sentAt INTEGER NOT NULL
    );
    CREATE TABLE IF NOT EXISTS question_votes (
      ticket INTEGER NOT NULL REFERENCES support_tickets ON DELETE CASCADE,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (ticket, user)
    ) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS support_tickets_of_user ON support_tickets (user);
    CREATE INDEX IF NOT EXISTS support_messages_of_ticket ON support_messages (ticket);
  `);
  db.addColumn("support_tickets", "requestId TEXT NOT NULL DEFAULT ''");
}

/** Finds an earlier ticket with the same request id: the app retries when it gets no response. */
export function findSent({ db }: Core, { user, requestId }: NewTicket): number | undefined {
  const sql = "SELECT id FROM support_tickets WHERE requestId = ? AND user IS ?";
  return requestId ? db.get<{ id: number }>(sql, requestId, user)?.id : undefined;
}

export function openTicket({ db, clock }: Core, ticket: NewTicket, at = clock.now()): number {
  const details = JSON.stringify(ticket.details);
  return db.insert("support_tickets", { ...ticket, details, createdAt: at }).id;
}

export function addMessage({ db, clock }: Core, ticket: number, message: NewMessage, at = clock.now()) {
  const { text, mediaUrl = "", isAnswer = false, isRead = false } = message;
  db.insert("support_messages", { ticket, isAnswer, isRead, text, mediaUrl, sentAt: at });
}

export function numberOf(ticket: number): string {
  return `S-${1000 + ticket}`;
}

/** A user's tickets, latest activity first. */
export function ticketsOf(
  { db, clock }: Core,
  user: number,
  { limit = 1, offset = 0, id = 0 },
): SupportTicket[] {
  // With max(), SQLite takes the other columns from the same row, here the last message.
  const rows = db.all<TicketRow>(
    `SELECT support_tickets.id, subject, status, entryPoint, max(support_messages.id) AS last,
       text AS preview, sentAt AS lastAt, sum(isAnswer AND NOT isRead) AS unread
     FROM support_tickets JOIN support_messages ON ticket = support_tickets.id
     WHERE user = ?1 AND (?2 = 0 OR support_tickets.id = ?2)
     GROUP BY support_tickets.id ORDER BY last DESC LIMIT ?3 OFFSET ?4`,
    user,
    id,
    limit,
    offset,
  );
  return rows.map((row) => ({
    ID: row.id,
    ticketNumber: numberOf(row.id),
    subject: row.subject,
    status: row.status,
    channel: "in_app",
    lastMessagePreview: row.preview,
    lastMessageAt: clock.stamp(row.lastAt),
    UpdatedAt: clock.stamp(row.lastAt),
    unreadCount: row.unread,
    entryPoint: row.entryPoint,
  }));
}

/** For other users' tickets, the error is the same as for missing ones. */
export function ticketOf(core: Core, user: number, id: number): SupportTicket {
  const [ticket] = ticketsOf(core, user, { id });
  if (!ticket) throw new Refusal(404, "This ticket is not there");
  return ticket;
}

export function messagesOf({ db, clock }: Core, ticket: number): SupportMessage[] {
  const rows = db.all<MessageRow>("SELECT * FROM support_messages WHERE ticket = ? ORDER BY id", ticket);
  return rows.map((row) => ({
    ID: row.id,
    direction: row.isAnswer ? "inbound" : "outbound",
    text: row.text,
    caption: "",
    mediaUrl: row.mediaUrl,
    source: row.isAnswer ? "support" : "app",
    sentAt: clock.stamp(row.sentAt),
    CreatedAt: clock.stamp(row.sentAt),
  }));
}
