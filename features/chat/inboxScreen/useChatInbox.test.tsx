import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import * as session from "core/session/session";
import * as users from "core/session/UserProvider";
import type { PropsWithChildren } from "react";
import { chatInboxService } from "../inbox/chatInboxService";
import type { ConversationFilter } from "../inbox/conversationList";
import { useChatInbox } from "./useChatInbox";

notifyManager.setScheduler(queueMicrotask);

const get = jest.spyOn(apiClient, "get");
const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const conversation = (peerUserId: number, changes = {}) => ({
  peerUserId,
  peerUserPreview: `Person ${peerUserId}`,
  lastMessage: "Om",
  lastMessageAt: new Date(peerUserId * 1000).toISOString(),
  ...changes,
});

let me = 500;
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const show = (filter: ConversationFilter = "all") =>
  renderHook(({ filter }: { filter: ConversationFilter }) => useChatInbox(filter), {
    wrapper,
    initialProps: { filter },
  });

beforeEach(() => {
  me++; // with an empty inbox
  const user = { ID: me };
  jest
    .spyOn(session, "getSession")
    .mockReturnValue({ user } as unknown as ReturnType<typeof session.getSession>);
  jest.spyOn(users, "useUserId").mockReturnValue(me);
  jest.spyOn(log, "failure").mockReturnValue();
  get.mockReset();
});
afterEach(() => queryClient.clear());

test("starts with the device's copy, and follows changes without a request", async () => {
  await chatInboxService.updateConversationPatch(5, conversation(5, { unreadCount: 2 }));
  let send = (_: never) => {};
  get.mockReturnValueOnce(new Promise((resolve) => (send = resolve)) as never);
  const { result } = await show();
  const ids = () => result.current.items.map(({ peerUserId }) => peerUserId);
  await waitFor(() => expect(ids()).toEqual([5]));
  expect(result.current).toMatchObject({ unreadCount: 2, counts: { unread: 1 } });

  await act(async () => send(answer({ items: [5, 6, 7].map((peer) => conversation(peer)) })));
  await waitFor(() => expect(ids()).toEqual([7, 6, 5]));
  await act(() => chatInboxService.updateConversationPatch(6, { pinned: true }));
  await waitFor(() => expect(result.current.items[1]?.pinned).toBe(true)); // but it stays in its place
  await act(() => chatInboxService.updateConversationPatch(5, { lastMessageAt: new Date().toISOString() }));
  await waitFor(() => expect(ids()).toEqual([6, 5, 7]));
  await act(() => chatInboxService.updateConversationPatch(7, { archived: true }));
  await waitFor(() => expect(ids()).toEqual([6, 5]));
  expect(get).toHaveBeenCalledTimes(1);
});

test("requests each page with the cursor of the last one", async () => {
  get.mockResolvedValueOnce(answer({ items: [conversation(5)], hasMore: true, nextCursor: "0:9" }));
  const { result } = await show();
  await waitFor(() => expect(result.current.pages.hasNextPage).toBe(true));
  get.mockResolvedValueOnce(answer({ items: [conversation(4)], hasMore: true }));
  await act(async () => void (await result.current.pages.fetchNextPage()));
  const query = expect.objectContaining({ cursor: "0:9" });
  expect(get).toHaveBeenLastCalledWith("/messages/conversations", { query });
  await waitFor(() => expect(result.current.pages.hasNextPage).toBe(false));
  expect(result.current.items).toHaveLength(2);
});

test("ignores a late response for the previous filter", async () => {
  let send = (_: never) => {};
  get.mockReturnValueOnce(new Promise((resolve) => (send = resolve)) as never);
  const { result, rerender } = await show();
  get.mockResolvedValueOnce(answer({ items: [conversation(3, { pinned: true })] }));
  await rerender({ filter: "pinned" });
  await waitFor(() => expect(result.current.items).toHaveLength(1));
  get.mockResolvedValueOnce(answer({ items: [] })); // nothing is archived
  await act(async () => send(answer({ items: [conversation(8)] })));
  await waitFor(async () => expect(await chatInboxService.readLocalSnapshot()).toHaveLength(2));
  expect(result.current.items).toHaveLength(1);
});

test("shows a server error, and retries until the server responds", async () => {
  jest.useFakeTimers();
  get.mockRejectedValue(new Error("503"));
  const { result } = await show();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current.pages.isError).toBe(true);
  get.mockResolvedValue(answer({ items: [conversation(5)] }));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toMatchObject({ items: [{ peerUserId: 5 }], pages: { isError: false } });
  jest.useRealTimers();
});
