import { useQuery } from "@tanstack/react-query";
import { watchAppState } from "platform/appState";
import { useEffect, useEffectEvent } from "react";
import { useUnsent } from "./drafts";
import { catchUp, changeHistory, type History, historyQuery, loadOlder, useIsLoadingOlder } from "./history";
import { getFacts } from "./messageFacts";
import {
  forgetOlder,
  getNewestId,
  isUnloaded,
  isWhole,
  joinMessages,
  type MessageList,
  type OwnItem,
} from "./messageList";

const isThere = ({ talk }: History): boolean => talk.userId !== undefined && talk.place !== undefined;

/** The loaded messages of a conversation, including those being sent. */
export function useTalk(history: History, ownItems: OwnItem[] = []) {
  const query = useQuery({ ...historyQuery(history), enabled: isThere(history) });
  const unsent = useUnsent(history.talk);
  const { data } = query;
  const isText = ({ type }: OwnItem) => type === "text";
  // Failed media are shown only in the composer.
  const own = [...ownItems, ...unsent.filter((item) => isText(item) || item.status === "sending")];
  const isFirstReading = !data || isUnloaded(data);
  const { userId, place } = history.talk;
  // The next visit starts at the newest messages.
  const leave = useEffectEvent(() => changeHistory(history, forgetOlder));
  useEffect(() => (userId && place ? () => leave() : undefined), [userId, place]);
  return {
    query,
    /** State of the first loading. Show it with `ReadState`. */
    firstReading: isFirstReading ? query : undefined,
    messages: joinMessages(data?.items ?? [], own, getFacts(history.talk).answered),
    isSending: unsent.some((item) => isText(item) && item.status === "sending"),
    hasOlder: Boolean(data?.hasMore && data.nextBeforeId),
    isLoadingOlder: useIsLoadingOlder(history),
    loadOlder: () => loadOlder(history),
  };
}

const getEnd = (list: MessageList) => (isWhole(list) ? getNewestId(list) : undefined);

/**
 * Fetches missed messages when the user returns to the conversation. `onShown` is called whenever all messages up to
 * the newest one are shown.
 */
export function useFollowed(history: History, isFocused: boolean, onShown: () => void): void {
  const { userId, place } = history.talk;
  const isOpen = isFocused && isThere(history);
  const { data: end } = useQuery({ ...historyQuery(history), enabled: isThere(history), select: getEnd });
  const comeBack = useEffectEvent(() => catchUp(history));
  useEffect(() => {
    if (!isOpen || !userId || !place) return;
    comeBack();
    return watchAppState((state) => {
      if (state === "active") comeBack();
    });
  }, [isOpen, userId, place]);

  const notify = useEffectEvent(onShown);
  useEffect(() => {
    if (isOpen && place && end !== undefined) notify();
  }, [isOpen, place, end]);
}
