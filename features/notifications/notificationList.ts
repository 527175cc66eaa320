import { list, whole } from "core/api/records";
import { personalValue } from "core/storage/storedValue";
import type { PushData } from "./push";

/** What happened, as the list shows it and a tap on it needs it. */
export interface Notice {
  type: string;
  title: string;
  /** May be empty. */
  body: string;
  data: PushData;
}

export interface AppNotification extends Notice {
  id: string;
  /** When it came into the list, in milliseconds. */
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
 * A friend request that stands in the list already stays where it is. Of what somebody writes the last message stands there
 * for all that wait: a lively talk would push everything else out.
 */
export function addToList(earlier: AppNotification[], added: AppNotification): AppNotification[] {
  const request = getFriendRequestId(added);
  if (request && earlier.some((other) => getFriendRequestId(other) === request)) return earlier;
  const isSameTalk = ({ type, isRead, data }: AppNotification) =>
    type === "new_message" && added.type === type && !isRead && data.senderId === added.data.senderId;
  return [added, ...earlier.filter((other) => !isSameTalk(other))].slice(0, longest);
}

/** Whether it tells of a friend request that waits no longer: it was answered, here or on another device. */
export function isAnswered(notice: Notice, openRequests: number[]): boolean {
  const request = getFriendRequestId(notice);
  return request !== "" && !openRequests.some((open) => String(open) === request);
}

function getFriendRequestId({ type, data }: Notice): string {
  return type === "friend_request" ? String((data.requestId ?? data.friendRequestId) || "") : "";
}
