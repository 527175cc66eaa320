import { QueryObserver } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import { addToHistory, getMessages, type History, historyQuery, loadOlder } from "./history";
import type { MessageList } from "./messageList";

const load = (from: number, to: number): MessageList => ({
  items: Array.from({ length: to - from + 1 }, (_, index) => ({
    id: String(from + index),
    text: "Om",
    sender: "other",
  })),
  hasMore: from > 1,
  nextBeforeId: from,
});

afterEach(() => queryClient.clear());

test("a page of older messages that arrives after the list was reset leaves no gap", async () => {
  let answer = (_: MessageList) => {};
  const late = new Promise<MessageList>((resolve) => (answer = resolve));
  const history: History = {
    talk: { userId: 1, place: "5" },
    loadPage: async (beforeId = 0) => (beforeId === 31 ? late : load(beforeId - 30, beforeId - 1)),
  };
  const { queryKey } = historyQuery(history);
  queryClient.setQueryData(queryKey, load(31, 120));
  const first = loadOlder(history);
  queryClient.setQueryData(queryKey, load(91, 120)); // closed and opened again
  const second = loadOlder(history);
  answer(load(1, 30));
  await Promise.all([first, second]);
  expect(queryClient.getQueryData(queryKey)).toEqual(load(61, 120));
});

test("a message that arrives live during the first read is shown, even if the response doesn't contain it", async () => {
  const answers: ((list: MessageList) => void)[] = [];
  const loadPage = () => new Promise<MessageList>((resolve) => answers.push(resolve));
  const history: History = { talk: { userId: 1, place: "room:5" }, loadPage };
  const observer = new QueryObserver(queryClient, historyQuery(history));
  const stop = observer.subscribe(() => {});
  addToHistory(history, { id: "2", text: "Om", sender: "other" });
  answers[0]?.(load(1, 1));
  await new Promise((resolve) => setTimeout(resolve, 5));
  answers[1]?.(load(1, 2));
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(observer.getCurrentResult().data?.items).toHaveLength(2);
  stop();
});

test("a message sent from another device begins no list in a conversation that wasn't opened", () => {
  const history: History = { talk: { userId: 1, place: "6" }, loadPage: async () => load(1, 2) };
  addToHistory(history, { id: "2", text: "Om", sender: "user" });
  expect(getMessages(history)).toBeUndefined();
});
