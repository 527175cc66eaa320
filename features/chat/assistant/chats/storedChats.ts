import { type Json, list, number, text, whole } from "core/api/records";
import { readJson } from "core/api/request";
import { log } from "core/log";
import { mergeChanges } from "core/query/mergeChanges";
import { isPresent } from "core/storage/bothStores";
import { withStorageLock } from "core/storage/storageLock";
import { storedValue } from "core/storage/storedValue";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { asyncStore } from "platform/asyncStore";
import type { AssistantChat } from "../Assistant";
import { improveTitle } from "./chatTitle";

const prefixOf = (userId: number) => `chat_history:${userId}:`;

/** One conversation with the assistant. Each has its own key, as Android can't read values of more than 2 MB. */
export const storedChat = (userId: number, id: string) =>
  storedValue<AssistantChat | undefined>(prefixOf(userId) + id, {
    initial: undefined,
    read: (stored) => readChat(JSON.parse(stored)),
  });

/** Reads all conversations that this device stores for an account. */
export async function readChats(userId: number): Promise<AssistantChat[]> {
  await takeOverEarlier(userId).catch((error) => log.failure("Failed to take over earlier chats:", error));
  // Locked, so that no conversation is written between the two calls.
  const stored = await withStorageLock(async () => {
    const names = await asyncStore.getAllKeys();
    return asyncStore.multiGet(names.filter((name) => name.startsWith(prefixOf(userId))));
  });
  const chats = stored.map(([, chat]) => chat && readJson(chat));
  return list(chats, readChat);
}

/** Earlier versions stored the conversations of all users in one list. It goes to the first user who signs in. */
const earlierChats = storedValue<AssistantChat[]>("chat_history", { initial: [], read: readList });

async function takeOverEarlier(userId: number): Promise<void> {
  const chats = await earlierChats.get();
  for (const chat of chats) await storedChat(userId, chat.id).update((stored) => stored ?? chat);
  if (chats.length > 0) await earlierChats.remove();
}

function readList(stored: string): AssistantChat[] {
  if (!isPresent(stored)) return [];
  const chats = JSON.parse(stored);
  if (!Array.isArray(chats)) throw new Error("expected a list");
  return list(chats, readChat);
}

function readChat(chat: Json): AssistantChat {
  const messages = list(chat.messages, whole<DisplayMessage>);
  return {
    id: text(chat.id),
    title: improveTitle(text(chat.title), messages),
    messages,
    timestamp: number(chat.timestamp),
  };
}

/** Merges the messages that another tab has added to the same conversation since `before`. */
export function joinMessages(
  stored: AssistantChat | undefined,
  own: AssistantChat | undefined,
  before: DisplayMessage[] = [],
): AssistantChat | undefined {
  if (!stored || !own) return own;
  const [theirs, ours] = [{ messages: stored.messages }, { messages: own.messages }];
  return { ...own, ...mergeChanges({ messages: before }, theirs, ours).values };
}

/** Saved conversations by id. Undefined marks a deleted one. */
export type Changes = Map<string, AssistantChat | undefined>;

/** Returns the conversations with the changes, most recently saved first. */
export function applyChanges(chats: AssistantChat[], changes: Changes): AssistantChat[] {
  const changed = [...changes.values()].filter((chat) => chat !== undefined);
  const others = chats.filter(({ id }) => !changes.has(id));
  return [...changed, ...others].sort((one, other) => other.timestamp - one.timestamp);
}
