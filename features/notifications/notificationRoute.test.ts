/*
 * Checks which route the data of a push leads to. The first table expects a screen with its
 * params. The second has data without a usable id, which leads to the travel tab or nowhere.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { getNotificationRoute } from "./notificationRoute";
import type { PushData } from "./push";

beforeAll(async () => {
  await textsReady();
  // Some rows expect translated default names, so the language has to be set before they run.
  await changeLanguage("ru");
});

const travel = { name: "Portal", params: { initialTab: "travel" } };

// Ids often come as texts and are expected as numbers. "0" isn't accepted as an id, so the chat
// row goes on to the sender and gets 15.
test.each<[string, PushData, name: string, params?: object]>([
  ["the named screen wins", { screen: "Wallet", type: "new_message", senderId: "15" }, "Wallet", {}],
  ["params come as a text", { screen: "News", params: '{"id":3}' }, "News", { id: 3 }],
  ["or as a broken one", { screen: "News", params: '{"id":' }, "News", {}],
  ["or as a list", { screen: "News", params: "[1]" }, "News", {}],
  ["a chat by its sender", { screen: "Chat", userId: "0", senderId: "15" }, "Chat", { userId: 15 }],
  ["a chat without a valid id", { screen: "Chat", userId: "you" }, "ChatInbox", undefined],
  [
    "an approval within params",
    { screen: "UnionApprovals", params: '{"approvalId":"9"}' },
    "UnionApprovals",
    { focusApprovalId: 9 },
  ],
  ["a message", { type: "new_message", senderId: 15, name: " Anna " }, "Chat", { userId: 15, name: "Anna" }],
  // Only the first value that is present is read, unlike above.
  [
    "a message with an invalid sender id",
    { type: "new_message", senderId: "a", params: { userId: 7 } },
    "ChatInbox",
    undefined,
  ],
  [
    "a room without a name",
    { type: "room_message", roomId: "4", roomName: " " },
    "RoomChat",
    { roomId: 4, roomName: "Комната" },
  ],
  [
    "a trip's room",
    { type: "yatra_broadcast", params: { roomId: 4 }, yatraId: "5" },
    "RoomChat",
    { roomId: 4, roomName: "Чат ятры", isYatraChat: true },
  ],
  ["a trip without a room", { type: "yatra_broadcast", yatraId: "5" }, "YatraDetail", { yatraId: 5 }],
])("%s", (_, data, name, params) => {
  // `toEqual` treats a key with the value `undefined` like a missing one, so `isYatraChat` is
  // named only in the row where it is true.
  expect(getNotificationRoute(data)).toEqual({ name, params });
});

// Trips fall back to the travel tab, while a room or a channel without an id leads nowhere, like a
// type that has no entry in `ways`.
test.each([
  [{ type: "yatra_broadcast" }, travel],
  [{ type: "yatra_cancelled", yatraId: "x" }, travel],
  [{ type: "channel_news_personal", channelId: "0" }, undefined],
  [{ type: "room_message" }, undefined],
  [{ type: "support_update" }, undefined],
  [{}, undefined],
])("without an id, %j leads to another screen or to none", (data, route) => {
  expect(getNotificationRoute(data)).toEqual(route);
});
