// biome-ignore lint/style/noRestrictedImports: nothing is read from a server.
import { queryOptions, useQuery } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import { findNewestId } from "core/talk/history";
import type { OwnItem } from "core/talk/messageList";
import { useEffect } from "react";
import { chatsOf, placeWith } from "../assistant/chats/AssistantChats";
import { historyWith, type Pair } from "./directMessages";

const questionsQuery = ({ userId, peerId }: Partial<Pair>) =>
  queryOptions({
    queryKey: [userId, "questions", peerId],
    queryFn: (): OwnItem[] => [],
    initialData: [],
    staleTime: "static",
  });

const changeQuestions = (pair: Pair, change: (items: OwnItem[]) => OwnItem[]): void =>
  void queryClient.setQueryData(questionsQuery(pair).queryKey, (items = []) => change(items));

/**
 * Questions to the assistant within the conversation with a person, and its answers. Leaving the conversation discards
 * them.
 */
export function useQuestions({ userId, peerId }: Partial<Pair>): OwnItem[] {
  useEffect(() => {
    if (!userId || !peerId) return;
    return () => {
      chatsOf(userId).stopWaiting(placeWith(peerId));
      changeQuestions({ userId, peerId }, () => []);
    };
  }, [userId, peerId]);
  return useQuery(questionsQuery({ userId, peerId })).data;
}

/** Appends a question or an answer to the conversation. */
export function addQuestion(pair: Pair, item: OwnItem): void {
  const after = findNewestId(historyWith(pair));
  // A question that was asked before the messages had loaded gets its place with the answer.
  changeQuestions(pair, (items) => [...items, item].map((one) => ({ ...one, after: one.after ?? after })));
}

export const removeQuestion = (pair: Pair, id: string): void =>
  changeQuestions(pair, (items) => items.filter((item) => item.id !== id));
