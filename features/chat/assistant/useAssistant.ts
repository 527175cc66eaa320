/*
 * Connects the signed-in user's assistant conversations to React. The conversations live in a
 * store outside the component; the hook subscribes to it, and the returned actions change the
 * store, which renders the hook again. Without a user it returns an empty state, and actions that
 * need the store do nothing.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { useSyncExternalStore } from "react";
import type { Assistant } from "./Assistant";
import { ask } from "./asking/ask";
import { readSearchTab } from "./asking/searchTabs";
import { type AssistantState, chatsOf, createId, placeWith } from "./chats/AssistantChats";
import { createWelcome, useAssistantType } from "./personas";

/**
 * One shared object, because `useSyncExternalStore` compares snapshots by identity and would
 * render endlessly if each read made a new one.
 */
const nothing: AssistantState = { open: { id: "", messages: [] }, history: [], waiting: new Map() };
const never = () => () => {};

export function useAssistant(): Assistant {
  const translation = useTranslation();
  const type = useAssistantType();
  const userId = useUserId();
  const chats = userId === undefined ? undefined : chatsOf(userId);
  const getState = chats?.get ?? (() => nothing);
  const { open, history, waiting } = useSyncExternalStore(chats?.subscribe ?? never, getState, getState);

  // A blank conversation shows the welcome message.
  const isBlank = open.messages.length === 0;
  const messages = isBlank && chats ? [createWelcome(open.id, type, translation)] : open.messages;

  // If the open conversation is among the deleted ones, a blank one takes its place.
  const deleteChats = (ids: string[]) => {
    chats?.delete(ids);
    if (ids.includes(open.id)) chats?.greet();
  };
  // Key under which a pending question is tracked: the open conversation, or the talk with a
  // person.
  const placeOf = (peerId?: number) => (peerId === undefined ? open.id : placeWith(peerId));

  return {
    messages,
    currentChatId: history.some(({ id }) => id === open.id) ? open.id : null,
    history,
    handleNewChat: () => {
      chats?.greet();
      chats?.saveNow();
    },
    loadChat: (id) => chats?.showStored(id),
    deleteChat: (id) => deleteChats([id]),
    deleteChats,
    handleMenuOption: (option) => {
      const navTab = readSearchTab(option);
      if (!navTab) return;
      const id = messages.length > 1 ? createId() : open.id; // without a question, the open one is reused
      const text = translation.t(`chat.searchPrompts.${navTab}`);
      chats?.show(id, [{ id: `sys_${Date.now()}`, text, sender: "bot", navTab }]);
    },

    ask: async (question) => {
      if (!chats) return;
      const { talk } = question;
      // Passes no earlier messages, so the two people's conversation isn't sent along with the
      // question.
      if (talk) return ask(chats, { add: talk.add, messages: [], name: placeOf(talk.peerId) }, question);
      chats.begin();
      // `open.id` is the one from this render, so an answer that arrives later still goes to the
      // conversation that asked.
      await ask(chats, { name: open.id, messages, add: (item) => chats.add(open.id, item) }, question);
    },
    isAnswering: (peerId) => waiting.has(placeOf(peerId)),
    stop: (peerId) => chats?.stopWaiting(placeOf(peerId)),
    removeItem: (id) => chats?.removeItem(id),
  };
}
