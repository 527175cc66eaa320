/*
 * Checks that a usable id leads to a chat and anything else to the inbox.
 */
import { buildDirectChatRoute } from "./directChat";

test.each([
  [
    { userId: "15", name: " " },
    { name: "Chat", params: { userId: 15 } },
  ],
  [
    { userId: 12, name: " Вера " },
    { name: "Chat", params: { userId: 12, name: "Вера" } },
  ],
  [{ userId: 0, name: "Вера" }, { name: "ChatInbox" }],
  [{ userId: -3 }, { name: "ChatInbox" }],
  [{ userId: "vera" }, { name: "ChatInbox" }],
  [{}, { name: "ChatInbox" }],
])("the chat route for %j is %j", (peer, route) => {
  // toEqual ignores undefined properties, so a blank name counts as no name.
  expect(buildDirectChatRoute(peer)).toEqual(route);
});
