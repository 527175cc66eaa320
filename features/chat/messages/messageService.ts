import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { flag, id, type Json, many, number, shape, text, whole } from "core/api/records";
import { log } from "core/log";
import { submit, type WhenLost } from "core/submit/submit";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";

export interface MediaPresignAnswer {
  /** Where to upload the file. */
  uploadUrl: string;
  /** The file's address in the message. */
  finalUrl: string;
  requiredHeaders?: Record<string, string>;
}

interface VideoCircle {
  recipientId?: number;
  roomId?: number;
  type: "video_circle";
  fileName: string;
  fileSize: number;
  mimeType: string;
}

export interface TranscriptionQuote {
  messageId: number;
  billing: TranscriptionBilling;
}

export interface TranscriptionResult {
  transcript: { text: string };
  billing: TranscriptionBilling;
}

/** Logs a timeout, and rethrows every error. */
const noteTimeout = (what: string) => (error: unknown) => {
  if (error instanceof ApiFailure && error.code === "ECONNABORTED") log.failure(what, error);
  throw error;
};

export type MessageHistoryPage = ReturnType<typeof readHistoryPage>;
const readHistoryPage = shape({
  /** Oldest first. */
  items: many(readMessage),
  hasMore: Boolean,
  /** Cursor for the page of older messages. */
  nextBeforeId: (value) => id(value) || null,
});

export type MessageCursorPage = ReturnType<typeof readCursorPage>;
const readCursorPage = shape({
  items: many(readMessage),
  hasMore: Boolean,
  nextCursor: (value) => text(value) || null,
});

/** The user's settings for one conversation. */
export type ChatPreference = ReturnType<typeof readPreference>;
const readPreference = shape({
  muted: flag,
  pinned: flag,
  pinnedAt: (value) => text(value) || null,
  archived: flag,
  archivedAt: (value) => text(value) || null,
});

export type TranscriptionBilling = ReturnType<typeof readBilling>;
const readBilling = (billing?: Json) => ({
  audioMinutes: number(billing?.audioMinutes),
  freeMinutesUsed: number(billing?.freeMinutesUsed),
  paidMinutes: number(billing?.paidMinutes),
  /** 0 when it is free. */
  chargedQmx: number(billing?.chargedQmx),
  pricePerMinuteQmx: number(billing?.pricePerMinuteQmx),
  tariffType: text(billing?.tariffType),
  /** Free minutes per week, and how many are left. */
  weeklyQuotaTotal: number(billing?.weeklyQuotaTotal),
  weeklyQuotaRemaining: number(billing?.weeklyQuotaRemaining),
});

const isUnknownPath = (error: unknown): boolean =>
  error instanceof ApiFailure && (error.status === 404 || error.status === 405);

/** Messages to people and in rooms. Errors are passed on: only the screens know what to say. */
export const messageService = {
  async sendMessage(
    senderId: number,
    recipientId: number,
    content: string,
    type = "text",
    whenLost: WhenLost = "no retry",
  ): Promise<ChatMessage> {
    const body = { senderId, recipientId, content, type };
    const data = await submit("/messages", body, whenLost, { timeout: 8000 }).catch(
      noteTimeout(`sendMessage timeout: senderId=${senderId} recipientId=${recipientId}`),
    );
    return readMessage(data);
  },

  /** Returns the newest page, or the one before a message. */
  async getMessagesHistory(peerUserId: number, limit = 30, beforeId?: number): Promise<MessageHistoryPage> {
    const query = { peerUserId, limit, beforeId: id(beforeId) || undefined };
    const { data } = await apiClient
      .get("/messages/history", { query, timeout: 10_000 })
      .catch(noteTimeout(`getMessagesHistory timeout: peerUserId=${peerUserId} beforeId=${beforeId}`));
    return readHistoryPage(data);
  },

  async getRoomMessagesHistory(roomId: number, limit = 30, beforeId?: number): Promise<MessageHistoryPage> {
    const query = { roomId, limit, beforeId: id(beforeId) || undefined };
    return readHistoryPage(await getJson("/messages/history", query));
  },

  /** Requests an upload address for a video circle. */
  async presignMedia(circle: VideoCircle & { durationSec: number }): Promise<MediaPresignAnswer> {
    const data = await submit("/messages/media/presign", circle, "no retry");
    return whole<MediaPresignAnswer>(data);
  },

  /** Sends the message of an uploaded video circle. */
  async finalizeMedia(circle: VideoCircle & { content: string; duration: number }): Promise<ChatMessage> {
    return readMessage(await submit("/messages/media/finalize", circle, "no retry"));
  },

  async getMediaIndex(wanted: {
    peerUserId: number;
    limit: number;
    types: string[];
  }): Promise<MessageCursorPage> {
    const query = { ...wanted, types: wanted.types.join(",") };
    return readCursorPage(await getJson("/messages/media-index", query));
  },

  async searchMessages(query: {
    peerUserId: number;
    q: string;
    limit: number;
    /** Also searches transcripts of voice messages. */
    includeTranscripts: boolean;
  }): Promise<MessageCursorPage> {
    return readCursorPage(await getJson("/messages/search", query));
  },

  /** Returns only the changed setting: another one may have changed while the response was on its way. */
  async updateChatPreference(
    peerUserId: number,
    change: { muted: boolean } | { pinned: boolean } | { archived: boolean },
  ): Promise<Partial<ChatPreference>> {
    const data = await submit(`/messages/preferences/${peerUserId}`, change, "retry", { method: "PUT" });
    const { muted, pinned, pinnedAt, archived, archivedAt } = readPreference(data);
    if ("muted" in change) return { muted };
    return "pinned" in change ? { pinned, pinnedAt } : { archived, archivedAt };
  },

  /** Sends the card of one person to another. */
  async shareContact(contact: { recipientId: number; targetUserId: number }): Promise<ChatMessage> {
    return readMessage(await submit("/messages/share-contact", contact, "ask"));
  },

  /** Transcribes a voice message at the price of its quote. */
  async transcribeMessage(messageId: number, price: number, language?: string): Promise<TranscriptionResult> {
    const body = language ? { language } : {};
    const readPrice = async () => (await messageService.getTranscribeQuote(messageId)).billing.chargedQmx;
    const payment = { price, readPrice };
    const data = await submit(`/messages/${messageId}/transcribe`, body, payment).catch((error) => {
      if (!isUnknownPath(error)) throw error;
      return submit(`/messages/transcribe/${messageId}`, body, payment); // the path on older servers
    });
    return { transcript: { text: text(data.transcript?.text) }, billing: readBilling(data.billing) };
  },

  /** Returns the price of a transcription. Servers without quotes charge nothing. */
  async getTranscribeQuote(messageId: number): Promise<TranscriptionQuote> {
    try {
      const data = await getJson(`/messages/${messageId}/transcribe/quote`);
      return { messageId: id(data.messageId), billing: readBilling(data.billing) };
    } catch (error) {
      if (!isUnknownPath(error)) throw error;
      return { messageId, billing: { ...readBilling(), audioMinutes: 1, tariffType: "free" } };
    }
  },
};
