/*
 * Tests how messages from the socket get into the cached history of a room. The cases use the
 * app's shared query client and read the items back by query key, so the cache is cleared after
 * each of them.
 */
import { queryClient } from "core/query/queryClient";
import { historyQuery } from "core/talk/history";
import { messageService } from "features/chat";
import { receiveRoomMessage, roomHistory } from "./roomHistory";

const me = 7;
const message = (ID: number, more: object = {}) => ({
  ID,
  roomId: 12,
  senderId: 8,
  senderName: "Anna",
  type: "text",
  content: `${ID}`,
  CreatedAt: "2027-01-05T10:00:00.000Z",
  ...more,
});
/**
 * Reads with the room id as a string although the tests also write with a number: both must lead
 * to the same cache entry.
 */
const read = () => queryClient.getQueryData(historyQuery(roomHistory(me, "12")).queryKey)?.items ?? [];

afterEach(() => queryClient.clear());

test("adds messages that arrive while the first page is loading after it, once", async () => {
  // The message with ID 0 has no usable id and must be dropped from the page.
  const page = { items: [message(1), message(2), message(0)], hasMore: false, nextBeforeId: null };
  // Replaced by the promise's resolver below, so the test decides when the page arrives.
  let answer = (_: typeof page) => {};
  jest.spyOn(messageService, "getRoomMessagesHistory").mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const loading = queryClient.fetchQuery(historyQuery(roomHistory(me, 12)));
  // Message 2 is also in the page and must not appear twice. Message 3 comes from the socket only,
  // and comes again after loading.
  receiveRoomMessage(me, "12", message(2));
  receiveRoomMessage(me, 12, message(3, { roomId: "12" }));
  answer(page);
  await loading;
  receiveRoomMessage(me, 12, message(3));
  expect(read().map(({ id }) => id)).toEqual(["1", "2", "3"]);
});

test("takes only messages of the room, and only messages of user 0 as the assistant's", async () => {
  queryClient.setQueryData(historyQuery(roomHistory(me, 12)).queryKey, {
    items: [],
    hasMore: false,
    nextBeforeId: null,
  });
  receiveRoomMessage(me, 12, message(1, { roomId: 13 }));
  // The room matches, but without a message ID nothing is added.
  receiveRoomMessage(me, 12, { type: "room_offer", roomId: 12, senderId: 8 });
  // The name claims to be the assistant, but sender 8 stays "other".
  receiveRoomMessage(me, 12, message(2, { senderName: "AI Assistant" }));
  receiveRoomMessage(me, 12, message(3, { senderId: 0, senderName: undefined }));
  receiveRoomMessage(me, 12, message(4, { senderId: me }));
  expect(read().map(({ id, sender }) => [id, sender])).toEqual([
    ["2", "other"],
    ["3", "bot"],
    ["4", "user"],
  ]);
});
