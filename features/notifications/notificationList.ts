import { list, whole } from "core/api/records";
import { personalValue } from "core/storage/storedValue";
import type { PushData } from "./push";

/** An event, with the data that a tap on it needs. */
export interface Notice {
  type: string;
  title: string;
  /** May be empty. */
  body: string;
  data: PushData;
}

export interface AppNotification extends Notice {
  id: string;
  /** When it was added, in milliseconds. */
  receivedAt: number;
  isRead: boolean;
}

const longest = 100;

/** Newest first. */
export const notificationHistory = personalValue<AppNotification[]>("notification_history", {
  initial: [],
  read: (stored) => list(JSON.parse(stored), whole<AppNotification>),
});

export function createNotification(notice: Notice): AppNotification {
  const receivedAt = Date.now();
  const id = `${receivedAt.toString(36)}-${Math.random().toString(36).slice(2, 8)}`;
  return { ...notice, id, receivedAt, isRead: false };
}

/**
 * Adds a notification. A friend request that is already listed keeps its place. Unread messages from one person share
 * one entry, so that a lively conversation doesn't push everything else out.
 */
export function addToList(earlier: AppNotification[], added: AppNotification): AppNotification[] {
  const request = getFriendRequestId(added);
  if (request && earlier.some((other) => getFriendRequestId(other) === request)) return earlier;
  const isSameTalk = ({ type, isRead, data }: AppNotification) =>
    type === "new_message" && added.type === type && !isRead && data.senderId === added.data.senderId;
  return [added, ...earlier.filter((other) => !isSameTalk(other))].slice(0, longest);
}

/** Whether it is about a friend request that isn't open any more. */
export function isAnswered(notice: Notice, openRequests: number[]): boolean {
  const request = getFriendRequestId(notice);
  return request !== "" && !openRequests.some((open) => String(open) === request);
}

function getFriendRequestId({ type, data }: Notice): string {
  return type === "friend_request" ? String((data.requestId ?? data.friendRequestId) || "") : "";
}
