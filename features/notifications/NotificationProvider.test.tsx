/*
 * Tests the provider through its hook, with the signed-in user and the panel mocked. `start`
 * renders the hook for one user and returns helpers that add notices and read the titles on
 * display, while `readStored` looks at what reached the store. The cases cover order, merging,
 * failed writes, a change of user and messages that come twice. All tests share the query client
 * and the stored keys, so both are emptied after each one.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { asyncStore } from "platform/asyncStore";
import type { PropsWithChildren } from "react";
import { frontNews } from "./front/frontNews";
import { markNoticesRead } from "./markNoticesRead";
import { NotificationProvider, useNotifications } from "./NotificationProvider";
import type { Notice } from "./notificationList";

/**
 * Jest moves mock factories to the top of the file and lets them refer to an outer variable if its
 * name starts with `mock`. The id is read at each call, so a new value counts from the next
 * render.
 */
let mockUserId: number | undefined;
jest.mock("core/session/UserProvider", () => ({ useUserId: () => mockUserId }));
jest.mock("./panel/LazyPanel", () => ({ LazyPanel: () => null }));

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <NotificationProvider>{children}</NotificationProvider>
  </QueryClientProvider>
);

const notice = (title: string, more?: Partial<Notice>): Notice => ({
  type: "general",
  title,
  body: "",
  data: {},
  ...more,
});
/**
 * The type stands on the notice and not in its data, as `addToList` looks for it there when it
 * compares friend requests.
 */
const request = (data: object) => notice("Friends?", { type: "friend_request", data: { ...data } });

/** Runs a function and waits for the next render. */
const run = (work: () => void) =>
  act(async () => {
    work();
    // A change passes through promises before the hook renders it, so the wait has to stay inside
    // `act`.
    await new Promise((resolve) => setTimeout(resolve, 20));
  });

async function start(userId: number | undefined = 17) {
  mockUserId = userId;
  const view = await renderHook(useNotifications, { wrapper });
  const titles = () => view.result.current.notifications.map(({ title }) => title);
  const add = (...notices: Notice[]) =>
    run(() => {
      // All notices are added without a render between them, so each change has to build on the
      // one before and not on the rendered list.
      for (const each of notices) view.result.current.addNotification(each);
    });
  return { ...view, titles, add };
}

const readStored = async (userId = 17) =>
  JSON.parse((await asyncStore.getItem(`notification_history@${userId}`)) ?? "[]");

afterEach(async () => {
  queryClient.clear();
  await asyncStore.multiRemove(["notification_history@17", "notification_history@18"]);
});

test("puts notifications that arrive before the history is loaded on top of it", async () => {
  // These fill the list to its limit, so each new entry pushes an old one out.
  const stored = Array.from({ length: 100 }, (_, index) => ({ ...notice(`old ${index}`), id: `${index}` }));
  await asyncStore.setItem("notification_history@17", JSON.stringify(stored));
  // Gets replaced once the store is read. Until the test calls it, the history stays pending, and
  // the notices are added in the meantime.
  let answer = () => {};
  const held = JSON.stringify(stored);
  jest
    .mocked(asyncStore.getItem)
    .mockImplementationOnce(() => new Promise((resolve) => (answer = () => resolve(held))));
  const { titles, add } = await start();
  await add(notice("first"), notice("second"));
  expect(titles()).toEqual([]);
  await run(() => answer());
  await waitFor(() => expect(titles()).toHaveLength(100));
  expect(titles().slice(0, 3)).toEqual(["second", "first", "old 0"]);
  // Two new entries and 100 old ones make 102. The cut to 100 drops `old 98` and `old 99`, which
  // leaves `old 97` at the end.
  await waitFor(async () => expect((await readStored()).at(-1).title).toBe("old 97"));
});

test("lists a friend request once, until the list is cleared", async () => {
  const { result, titles, add } = await start();
  await add(request({ requestId: 12 }));
  await run(() => result.current.markAllAsRead());
  // The text "12" equals the number 12 once both are texts, and `friendRequestId` is read where
  // `requestId` is missing, so the first two add nothing. The last two have no id to compare and
  // are both added: three entries, two of them unread.
  await add(request({ requestId: "12" }), request({ friendRequestId: "12" }), request({}), request({}));
  expect(titles()).toHaveLength(3);
  expect(result.current.unreadCount).toBe(2);
  await add(request({ requestId: 13 }), request({ requestId: 14 }));
  // Only 14 is still open, so 13 becomes read. Requests without an id are left alone, which makes
  // three unread ones: those two and 14.
  await run(() => result.current.markAnswered([14]));
  expect(result.current.unreadCount).toBe(3);
  await run(() => result.current.clearAll());
  // No entry has this id after the list was cleared, so the same request is added again as unread.
  await add(request({ requestId: 12 }));
  expect(result.current.unreadCount).toBe(1);
});

test("shows notifications even if they can't be stored, with stable callbacks", async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const { result, titles, add } = await start();
  const { addNotification, markAnswered, markAsRead } = result.current;
  jest.spyOn(asyncStore, "setItem").mockRejectedValueOnce(new Error("full"));
  await add(notice("a"));
  expect(titles()).toEqual(["a"]);
  await run(() => markAsRead(result.current.notifications[0]?.id ?? ""));
  // Functions are compared by identity here, so this fails if a render replaced one of the
  // callbacks.
  expect(result.current).toMatchObject({ unreadCount: 0, addNotification, markAnswered });
});

test("keeps a separate list for each user", async () => {
  const { result, titles, add, rerender } = await start();
  await add(notice("for 17"));
  await run(() => result.current.setPanelVisible(true));
  const { addNotification } = result.current;

  mockUserId = 18;
  await rerender({});
  await waitFor(() => expect(titles()).toEqual([]));
  expect(result.current.isPanelVisible).toBe(false);
  // This callback was made for user 17. Its notice joins that user's stored list, which then has
  // two entries, and stays out of the list on display.
  await run(() => addNotification(notice("late for 17")));
  expect(titles()).toEqual([]);
  await waitFor(async () => expect(await readStored()).toHaveLength(2));
  expect(await readStored(18)).toEqual([]);
});

test("rings once for a message that arrives live and as a push", async () => {
  const { result } = await start();
  const rings = jest.spyOn(frontNews, "emit").mockReturnValue();
  const letter = (messageId: string) =>
    notice("Anna", { type: "new_message", data: { type: "new_message", senderId: "5", messageId } });
  // The ids alternate, so remembering just the last message wouldn't be enough to recognise the
  // second 70.
  for (const messageId of ["70", "71", "70", "71"])
    await run(() => result.current.announce(letter(messageId)));
  expect(rings.mock.calls.map(([{ data }]) => data.messageId)).toEqual(["70", "71"]);
});

test("marks the notifications of a conversation as read with its messages", async () => {
  const { add, result } = await start();
  // The type goes into the data, where `getNotificationRoute` reads it.
  const message = (title: string, data: object) => notice(title, { data: { ...data } });
  await add(
    message("from Anna", { type: "new_message", senderId: "5" }),
    message("from Boris", { type: "new_message", senderId: "6" }),
    message("from room 5", { type: "room_message", roomId: "5" }),
    message("Anna's request", { type: "friend_request", senderId: 5 }),
  );
  const unread = () =>
    result.current.notifications.flatMap(({ isRead, title }) => (isRead ? [] : title)).reverse();
  // The sender id is a text in the data and a number here. The room and the friend request also
  // contain a 5, but they lead to other screens.
  await run(() => void markNoticesRead(17, "Chat", [5]));
  expect(unread()).toEqual(["from Boris", "from room 5", "Anna's request"]);
  await run(() => void markNoticesRead(17, "RoomChat", [5]));
  expect(unread()).toEqual(["from Boris", "Anna's request"]);
});
