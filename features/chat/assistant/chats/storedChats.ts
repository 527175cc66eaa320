import { type Json, list, number, text, whole } from "core/api/records";
import { mergeChanges } from "core/query/mergeChanges";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import type { AssistantChat } from "../Assistant";
import { improveTitle } from "./chatTitle";

/** The conversations with the assistant that this device stores for an account. */
export const storedChats = personalValue<AssistantChat[]>("chat_history", {
  initial: [],
  read: readChats,
  wasShared: true,
});

function readChats(stored: string): AssistantChat[] {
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

/** Saved conversations by id. Undefined marks a deleted one. */
export type Changes = Map<string, AssistantChat | undefined>;

/** Merges the messages that another tab has added to the same conversations since `before`. */
export const joinMessages = (
  stored: AssistantChat[],
  changes: Changes,
  before: ReadonlyMap<string, DisplayMessage[]>,
): Changes =>
  new Map(
    [...changes].map(([id, chat]) => {
      const theirs = stored.find((other) => other.id === id);
      if (!chat || !theirs) return [id, chat];
      const [known, other, own] = [before.get(id) ?? [], theirs.messages, chat.messages];
      const { messages } = mergeChanges({ messages: known }, { messages: other }, { messages: own }).values;
      return [id, { ...chat, messages }];
    }),
  );

/** Returns the conversations with the changes, most recently saved first. */
export function applyChanges(chats: AssistantChat[], changes: Changes): AssistantChat[] {
  const changed = [...changes.values()].filter((chat) => chat !== undefined);
  const others = chats.filter(({ id }) => !changes.has(id));
  return [...changed, ...others].sort((one, other) => other.timestamp - one.timestamp);
}
