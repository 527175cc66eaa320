/*
 * Runs the inbox service, with its merging and its stored copy, against HTTP calls that spies
 * answer. The tests change the inbox through the service's own methods, queue the server's answers
 * in the order in which the service will ask for them, and read the device's copy back. The copy
 * is stored by user, so a fresh user ID before every test keeps the inboxes apart. Responses that
 * are held back or rejected show what happens between a request and its answer, or without one.
 */
import { waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import * as session from "core/session/session";
import { personalValue } from "core/storage/storedValue";
import { chatInboxService as inbox } from "./chatInboxService";

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
const offline = new ApiFailure({ code: "ERR_NETWORK", request: { method: "GET", path: "/" } });
/**
 * The cast to `never` fits the return type of both spies, so an answer needs only these three
 * fields.
 */
const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;

let me = 100;
/**
 * The service reads the session at the start of an operation, so this affects later calls but not
 * those already running.
 */
const signIn = (ID: number) =>
  jest
    .spyOn(session, "getSession")
    .mockReturnValue({ user: { ID } } as ReturnType<typeof session.getSession>);
const peers = async () => (await inbox.readLocalSnapshot()).map(({ peerUserId }) => peerUserId);
/**
 * Also undefined for an archived conversation or a bare friend request, because the default filter
 * "all" leaves them out.
 */
const find = async (peerUserId: number) =>
  (await inbox.readLocalSnapshot()).find((item) => item.peerUserId === peerUserId);

/** Adds a message between the signed-in user and another person. */
const write = (peerUserId: number, senderId: number, changes = {}) =>
  inbox.upsertConversationFromMessage({
    currentUserId: me,
    peerUserId,
    senderId,
    content: "Om",
    seen: false,
    ...changes,
  });

beforeEach(() => {
  signIn(++me); // with an empty inbox
  for (const level of ["warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  post.mockResolvedValue(answer({}));
});
afterAll(() => queryClient.clear()); // its timers would keep running

test("applies all changes that are made at once", async () => {
  // None of these waits for the one before, so a change that overwrote another's result would show
  // below. The order still matters: pinning 6 alone would create no conversation, so its message
  // comes first.
  await Promise.all([
    write(5, 5, { messageId: 1 }),
    write(5, 5, { messageId: 2 }),
    write(5, 5, { messageId: 2 }), // received twice
    write(6, me),
    inbox.updateConversationPatch(6, { pinned: true }),
    inbox.updateConversationPatch(7, { lastMessage: "New here" }),
  ]);
  expect((await peers()).sort()).toEqual([5, 6, 7]);
  // The repeated ID 2 equals the last known one and adds nothing: 0 + 1 + 1 + 0 = 2. Only the
  // number in the name is checked, as the word before it is translated.
  expect(await find(5)).toMatchObject({ unreadCount: 2, peerUserPreview: expect.stringContaining("#5") });
  expect(await find(6)).toMatchObject({ unreadCount: 0, pinned: true, lastMessage: "Om" });
});

test("only the other person's reading changes the ticks of an own message", async () => {
  await write(5, me, { messageId: 11 });
  await inbox.markConversationRead(5);
  expect(await find(5)).toMatchObject({ lastMessageSeen: false });
  await inbox.markLastMessageSeen(5, 10); // an earlier one
  expect(await find(5)).toMatchObject({ lastMessageSeen: false });
  await inbox.markLastMessageSeen(5, 11);
  expect(await find(5)).toMatchObject({ lastMessageSeen: true });
  // A different last message ID resets the ticks, as nobody can have read the new message yet.
  await inbox.updateConversationPatch(5, { lastMessageId: 12, lastMessageSenderId: me });
  expect(await find(5)).toMatchObject({ lastMessageSeen: false });

  await write(5, 5, { messageId: 13 });
  // The last message is now the other person's, so their reading says nothing about it and the
  // call changes nothing.
  await inbox.markLastMessageSeen(5);
  expect(await find(5)).toMatchObject({ unreadCount: 1, lastMessageSeen: false });
  // The device's copy is marked as read whether or not the server could be told.
  post.mockRejectedValueOnce(offline);
  await inbox.markConversationRead(5);
  expect(await find(5)).toMatchObject({ unreadCount: 0, lastMessageSeen: true });
});

test("lists open friend requests under requests, not as conversations", async () => {
  // An open request is enough to create an entry, though it has no message. For the same reason
  // "all" leaves it out.
  await inbox.updateConversationPatch(5, { relationshipStatus: "incoming_request", friendRequestId: 3 });
  await inbox.updateConversationPatch(6, { relationshipStatus: "outgoing_request", friendRequestId: 4 });
  expect(await peers()).toEqual([]);
  const requests = () => inbox.readLocalSnapshot("requests");
  expect((await requests()).map(({ friendRequestId }) => friendRequestId).sort()).toEqual([3, 4]);
  // Null is a value in a patch and clears the ID, while undefined would leave it. With status
  // "none" and no messages, the entry passes neither filter.
  for (const peer of [5, 6])
    await inbox.updateConversationPatch(peer, { relationshipStatus: "none", friendRequestId: null });
  expect([...(await requests()), ...(await peers())]).toEqual([]);
});

test("a new message brings a conversation back from the archive", async () => {
  await write(5, 5);
  await inbox.updateConversationPatch(5, { archived: true, archivedAt: "2026-01-02" });
  expect(await peers()).toEqual([]);
  await write(5, 5);
  expect(await find(5)).toMatchObject({ archived: false, archivedAt: null });
});

test("merges the server's list into the device's copy, which is used alone when offline", async () => {
  await inbox.updateConversationPatch(5, { pinned: true, lastMessage: "Old" });
  await inbox.updateConversationPatch(6, { lastMessage: "Only here", lastMessageAt: "2026-01-01" });
  const item = { peerUserId: 5, lastMessage: "New", lastMessageAt: "2026-01-02" };
  // The entry with ID 0 must be dropped, since the result below has exactly two items.
  get.mockResolvedValueOnce(answer({ items: [item, { peerUserId: 0 }], hasMore: true, nextCursor: "x" }));
  const first = await inbox.listConversations({ q: " OM " });
  expect(get).toHaveBeenLastCalledWith("/messages/conversations", {
    query: { limit: 50, cursor: undefined, filter: "all", q: "om" },
  });
  expect(first).toMatchObject({ hasMore: true, nextCursor: "x" });
  // The server's `pinned` wins because nothing changed locally since the request began.
  // Conversation 6 stays although the response lacks it: a search doesn't show what is gone.
  expect(first.items).toMatchObject([
    { peerUserId: 5, lastMessage: "New", pinned: false },
    { peerUserId: 6, lastMessage: "Only here" },
  ]);

  get.mockResolvedValueOnce(answer({ items: [{ peerUserId: 9 }] }));
  // With a cursor, the result holds only that page's items, while the stored copy still gets them
  // merged in.
  const second = await inbox.listConversations({ cursor: "x" });
  expect(second.items.map(({ peerUserId }) => peerUserId)).toEqual([9]);

  get.mockRejectedValueOnce(offline);
  // Offline, the search runs over the stored copy and ignores case, so "NEW" finds "New". There is
  // no cursor to continue from.
  const known = await inbox.listConversations({ q: "NEW" });
  expect(known).toMatchObject({ items: [{ peerUserId: 5 }], hasMore: false, nextCursor: null });
});

const day = (number: number) => new Date(Date.UTC(2027, 0, number)).toISOString();

// The server's items are all from day 8, the known ones from days 9 (5), 7 (6) and 6 (7). A first
// page with more to come covers what is newer than day 8, so only 5 is missing; a last page covers
// what is older, so 6 and 7 are. Null counts as an empty list, but an absent `items` proves
// nothing.
test.each<[string, { items?: number[] | null; hasMore?: boolean }, object, number[]]>([
  ["the whole list", { items: null }, {}, [5, 6, 7]],
  ["its beginning", { items: [8], hasMore: true }, {}, [5]],
  ["its end", { items: [8] }, { cursor: "x" }, [6, 7]],
  ["a search", { items: [] }, { q: "om" }, []],
  ["no list at all", {}, {}, []],
])("a conversation missing from %s leaves the inbox and the requests", async (_, page, asked, over) => {
  // With both a request and a message, a conversation appears in both lists, so it has to leave
  // both.
  const changes = { relationshipStatus: "incoming_request", friendRequestId: 3 } as const;
  for (const [peer, at] of [
    [5, 9],
    [6, 7],
    [7, 6],
  ] as const)
    await write(peer, peer, { messageId: peer, createdAt: day(at), ...changes });
  const describe = (peerUserId: number) => ({ peerUserId, lastMessage: "Om", lastMessageAt: day(8) });
  const items = page.items ? { items: page.items.map(describe) } : {};
  // The second answer is for the archive, which the service asks only if a whole first list lacks
  // a known conversation.
  get.mockResolvedValueOnce(answer({ ...page, ...items })).mockResolvedValueOnce(answer({ items: [] }));
  await inbox.listConversations(asked);
  // Drops the archive's answer where it wasn't asked for; otherwise the next test would receive
  // it.
  get.mockReset();
  const left = [5, 6, 7].filter((peer) => !over.includes(peer));
  expect((await peers()).filter((peer) => peer < 8)).toEqual(left);
  const requests = await inbox.readLocalSnapshot("requests");
  expect(requests.filter(({ peerUserId }) => over.includes(peerUserId))).toEqual([]);
});

test("archives a conversation that was archived on another device", async () => {
  await write(5, 5, { content: "Om" });
  // The failed archive request makes the whole load fail, so nothing is merged and the
  // conversation isn't cleared by mistake.
  get.mockResolvedValueOnce(answer({ items: [] })).mockRejectedValueOnce(offline);
  await inbox.listConversations();
  expect(await find(5)).toMatchObject({ lastMessage: "Om" }); // the archive couldn't be read yet
  get.mockResolvedValueOnce(answer({ items: [] }));
  get.mockResolvedValueOnce(answer({ items: [{ peerUserId: 5, lastMessage: "Om", archived: true }] }));
  await inbox.listConversations();
  expect(await peers()).toEqual([]);
  expect(await inbox.readLocalSnapshot("archived")).toMatchObject([{ peerUserId: 5, lastMessage: "Om" }]);
});

test("a friend request that was accepted on another device leaves the requests", async () => {
  await write(5, 5, { relationshipStatus: "incoming_request", friendRequestId: 3 });
  // A missing request with messages loses its status, and no status counts as a friend. The
  // messages stay.
  get.mockResolvedValueOnce(answer({ items: [] }));
  await inbox.listConversations({ filter: "requests" });
  expect(await inbox.readLocalSnapshot("requests")).toEqual([]);
  expect(await find(5)).toMatchObject({ lastMessage: "Om" });
});

test("keeps live changes that arrive while the server's list is loading", async () => {
  await write(5, 5, { messageId: 1 });
  await write(6, 6, { messageId: 2 });
  let send = (_: never) => {};
  // The executor runs at once, so `send` is the promise's resolver before the service asks.
  get.mockReturnValueOnce(new Promise((resolve) => (send = resolve)) as never);
  // Not awaited: the state to compare with is read when the request starts, so the two changes
  // below count as newer than the response.
  const loading = inbox.listConversations();
  await inbox.markConversationRead(5);
  await write(7, 7, { content: "New here" });
  const items = [5, 6, 7].map((ID) => ({ peerUserId: ID, peerUser: { ID }, unreadCount: 3 }));
  send(answer({ items }));
  await loading;
  // A conversation with live changes takes only `peerUser` from the response. Conversation 6 has
  // none, so the server's 3 replaces its 1.
  expect(await find(5)).toMatchObject({ unreadCount: 0, peerUser: { ID: 5 } });
  expect(await find(6)).toMatchObject({ unreadCount: 3 });
  expect(await find(7)).toMatchObject({ unreadCount: 1, lastMessage: "New here", peerUser: { ID: 7 } });
});

test("stores an inbox for its own account, even if the response arrives after a change of account", async () => {
  const first = me;
  let send = (_: never) => {};
  get.mockReturnValueOnce(new Promise((resolve) => (send = resolve)) as never);
  const loading = inbox.listConversations();
  // The account changes while the request is open; the response must still go to the user who
  // started it.
  signIn(++me);
  send(answer({ items: [{ peerUserId: 5 }] }));
  await loading;
  expect(await peers()).toEqual([]);
  signIn(first);
  expect(await peers()).toEqual([5]);
});

/**
 * The time 0 lies before any request. Notifications received after a request started are kept,
 * because its response can't know them.
 */
const notice = (senderId: number, message = {}) => ({
  type: "new_message",
  data: { type: "new_message", senderId, ...message },
  receivedAt: 0,
});
const noticesOf = personalValue<object[]>("notification_history", { initial: [] });

test("removes notifications of deleted messages and of deleted accounts", async () => {
  const history = noticesOf(me);
  const notices = [5, 6, 7, 8].map((peer) => notice(peer, { messageId: 10 * peer }));
  await history.set([...notices, notice(9)]);
  // Notification 50 stays, as 50 isn't above the last ID 50, but 60 goes because it is above 59.
  // The deleted account loses 70 although 71 is its last message. Conversation 8 is missing from
  // the list and is emptied, so 80 goes too.
  const items = [
    { peerUserId: 5, lastMessage: "Om", lastMessageId: 50 },
    { peerUserId: 6, lastMessage: "Om", lastMessageId: 59 },
    { peerUserId: 7, lastMessage: "Mine", lastMessageId: 71, peerUser: { ID: 7, isDeleted: true } },
    { peerUserId: 9, lastMessage: "Om", lastMessageId: 90 }, // not every push names its message
  ];
  await write(8, 8, { messageId: 80 });
  // A count of 0 would mark the notifications as read, and the exact comparison below would fail.
  get.mockResolvedValueOnce(answer({ items: items.map((item) => ({ ...item, unreadCount: 1 })) }));
  get.mockResolvedValueOnce(answer({ items: [] }));
  await inbox.listConversations();
  // The service doesn't wait for this clean-up before it returns the list, so the test has to
  // poll.
  await waitFor(async () => expect(await history.get()).toEqual([notices[0], notice(9)]));
});

test("removes notifications of messages that were read on another device", async () => {
  const history = noticesOf(me);
  await history.set([notice(5), notice(6)]);
  // Without a message ID, the text alone shows that messages exist, so no notification counts as
  // deleted.
  const item = { lastMessage: "Om", lastMessageAt: "2027-01-05T10:00:00.000Z" };
  const items = [
    { ...item, peerUserId: 5, unreadCount: 0 },
    { ...item, peerUserId: 6, unreadCount: 1 },
  ];
  get.mockResolvedValueOnce(answer({ items }));
  await inbox.listConversations();
  await waitFor(async () => expect(await history.get()).toMatchObject([{ isRead: true }, notice(6)]));
  // `toMatchObject` ignores extra fields, so the line above would pass even if this one had been
  // marked too.
  expect((await history.get())[1]).not.toHaveProperty("isRead");
});
