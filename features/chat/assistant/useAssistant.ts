import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useSyncExternalStore } from "react";
import type { Assistant } from "./Assistant";
import { ask } from "./asking/ask";
import { readSearchTab } from "./asking/searchTabs";
import { type AssistantState, chatsOf, createId } from "./chats/AssistantChats";
import { createWelcome, useAssistantType } from "./personas";

const nothing: AssistantState = { open: { id: "", messages: [] }, history: [], waiting: new Map() };
const never = () => () => {};

/**
 * `showAssistant` closes the open person's conversation, so that the assistant's is shown. While `isShown` is false, a
 * person's is open.
 */
export function useAssistant(showAssistant: () => void, isShown: boolean): Assistant {
  const { t } = useTranslation();
  const type = useAssistantType();
  const userId = useUserId();
  const chats = userId === undefined ? undefined : chatsOf(userId);
  const getState = chats?.get ?? (() => nothing);
  const { open, history, waiting } = useSyncExternalStore(chats?.subscribe ?? never, getState, getState);

  useEffect(() => void chats?.load(), [chats]);
  useEffect(() => (isShown ? () => chats?.close() : undefined), [chats, isShown]);

  // A conversation is never blank, and is kept only once something has been said.
  const isBlank = open.messages.length === 0;
  const messages = isBlank && chats ? [createWelcome(open.id, type, t)] : open.messages;
  const begin = () => {
    if (isBlank) chats?.show(open.id, messages);
  };

  const greet = () => {
    const id = createId();
    chats?.show(id, [createWelcome(id, type, t)]);
    showAssistant();
  };
  const deleteChats = (ids: string[]) => {
    chats?.delete(ids);
    if (ids.includes(open.id)) greet();
  };
  const placeOf = (peerId?: number) => (peerId === undefined ? open.id : `person ${peerId}`);

  return {
    messages,
    currentChatId: history.some(({ id }) => id === open.id) ? open.id : null,
    history,
    handleNewChat: () => {
      greet();
      chats?.saveNow();
    },
    loadChat: (id) => {
      if (chats?.showStored(id)) showAssistant();
    },
    deleteChat: (id) => deleteChats([id]),
    deleteChats,
    handleMenuOption: (option) => {
      const navTab = readSearchTab(option);
      if (!navTab) return;
      const id = messages.length > 1 ? createId() : open.id; // nothing has been asked there yet
      chats?.show(id, [
        { id: `sys_${Date.now()}`, text: t(`chat.searchPrompts.${navTab}`), sender: "bot", navTab },
      ]);
      showAssistant();
    },

    ask: async (question) => {
      if (!chats) return;
      const { talk } = question;
      if (talk) return ask(chats, { ...talk, name: placeOf(talk.peerId) }, question);
      begin();
      await ask(chats, { name: open.id, messages, add: (item) => chats.add(open.id, item) }, question);
    },
    isAnswering: (peerId) => waiting.has(placeOf(peerId)),
    stop: (peerId) => chats?.stopWaiting(placeOf(peerId)),
    receive: (item) => {
      begin();
      chats?.add(open.id, item);
    },
    removeItem: (id) => chats?.removeItem(id),
  };
}
