/*
 * Pins down how raw records and live frames become conversations, and how the inbox filters and
 * searches them. The records imitate the different spellings that the reader accepts. Filters and
 * search run on items made by the same reader, so a change to its defaults can show up in those
 * tests too.
 */
import type { Json } from "core/api/records";
import { readConversation } from "./Conversation";
import { readConversationUpdate } from "./conversationFrames";
import { filterConversationItems, searchConversationItems } from "./conversationList";

/**
 * The cast lets a test pass any shape, including malformed ones.
 */
const read = (record: object) => readConversation(record as unknown as Json);

test.each([
  [
    "names with underscores and numbers as texts",
    { peer_user_id: "15", unread_count: "3", last_message_preview: " om ", last_message_at: "2026-01-02" },
    { peerUserId: 15, unreadCount: 3, lastMessage: "om", lastMessageAt: "2026-01-02", peerUser: null },
  ],
  [
    "the whole last message",
    { userId: 4, lastMessage: { content: "Hi", senderId: 9, ID: 120, readAt: "2026-01-02" } },
    { lastMessage: "Hi", lastMessageSenderId: 9, lastMessageId: 120, lastMessageSeen: true },
  ],
  [
    "the person in the place of their name",
    { peerUserId: 4, peerUserPreview: { id: "4", karmic_name: " Vera ", displayName: "Vera L." } },
    { peerUser: expect.objectContaining({ ID: 4, karmicName: "Vera" }), peerUserPreview: "Vera L." },
  ],
  ["a name alone", { peerUserId: 4, peerUserPreview: "Vera" }, { peerUser: null, peerUserPreview: "Vera" }],
  ["only a title", { peerUserId: 4, title: "Vera" }, { peerUserPreview: "Vera" }],
  ["only the time of archiving", { peerUserId: 4, archivedAt: "2026-01-02" }, { archived: true }],
  ["a former archiving", { peerUserId: 4, archived: false, archivedAt: "2026-01-02" }, { archived: false }],
  ["no word of the archive", { peerUserId: 4 }, { archived: undefined, archivedAt: null }],
  [
    "a relationship of a later version",
    { peerUserId: 4, relationshipStatus: "guru" },
    { relationshipStatus: undefined },
  ],
])("reads a conversation from %s", (_, record, expected) => {
  // Compares only the listed fields, so each row names just what it is about.
  expect(read(record)).toMatchObject(expected);
});

test("rejects a conversation without a person", () => {
  // Covers a missing id, a zero and a text that isn't a number.
  expect([{}, { peerUserId: 0 }, { peerUserId: "x" }].map(read)).toEqual([undefined, undefined, undefined]);
});

test("each filter selects its conversations, and archived ones appear only under their own", () => {
  // The first item has unread messages and is archived, which proves that "unread" leaves archived
  // ones out. The last has no optional field at all and must still appear under "all". The filter
  // at the end only narrows the type, as all four records name a person.
  const items = [
    read({ peerUserId: 1, unreadCount: 2, archived: true, relationshipStatus: "none" }),
    read({ peerUserId: 2, unreadCount: 2, relationshipStatus: "friend" }),
    read({ peerUserId: 3, pinned: true, lastMessage: "Om", relationshipStatus: "incoming_request" }),
    read({ peerUserId: 4 }),
  ].filter((item) => item !== undefined);
  const show = (filter: Parameters<typeof filterConversationItems>[1]) =>
    filterConversationItems(items, filter).map(({ peerUserId }) => peerUserId);
  expect(show("all")).toEqual([2, 3, 4]);
  expect(show("unread")).toEqual([2]);
  expect(show("pinned")).toEqual([3]);
  expect(show("requests")).toEqual([3]);
  expect(show("archived")).toEqual([1]);
});

test("finds people by any of their names, ignoring case", () => {
  const items = [
    read({ peerUserId: 1, peerUser: { ID: 1, karmicName: "Вера" } }),
    read({ peerUserId: 2, lastMessage: "Спроси Веру" }),
    read({ peerUserId: 3 }),
  ].filter((item) => item !== undefined);
  const find = (query: string) => searchConversationItems(items, query).length;
  // " ВЕР " is trimmed and matches "Вера" as a name and "Веру" in a last message, which makes 2. A
  // blank query keeps all 3.
  expect([find(" ВЕР "), find("  "), find("nobody")]).toEqual([2, 3, 0]);
});

test.each([
  ["the person it names", { peerUserId: 5, senderId: 1, recipientId: 9 }, 5],
  ["the sender of a message to oneself", { senderId: 5, recipientId: 1 }, 5],
  ["the recipient of an own message", { senderId: 1, recipientId: 5 }, 5],
  ["no other person, if only the user is named", { senderId: 1 }, undefined],
  ["no person, if the id is invalid", { peerUserId: "x" }, undefined],
])("a frame is about %s", (_, frame, peerUserId) => {
  // The second argument, 1, is the user's own id. The person is therefore whichever of sender and
  // recipient isn't 1, unless the frame names the peer itself.
  expect(readConversationUpdate({ type: "conversation_updated", ...frame }, 1)?.peerUserId).toBe(peerUserId);
});

test("a frame changes only the fields it carries", () => {
  // Returns the changes of a frame without the undefined ones, which stand for fields that the
  // frame didn't carry.
  const given = (frame: object) => {
    const { changes = {} } = readConversationUpdate({ type: "", peerUserId: 5, ...frame }, 1) ?? {};
    return Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
  };
  expect(given({})).toEqual({});
  // Zero, false and null are real values here. Treating them as absent would leave an old unread
  // count or pin in place.
  expect(given({ unreadCount: 0, muted: false, pinnedAt: null })).toEqual({
    unreadCount: 0,
    muted: false,
    pinnedAt: null,
  });
  // A frame may also carry a message itself; its content, time and id then become those of the
  // last message.
  expect(given({ content: " Om ", createdAt: "2026-01-02", id: 7 })).toEqual({
    lastMessage: "Om",
    lastMessageAt: "2026-01-02",
    lastMessageId: 7,
  });
});
