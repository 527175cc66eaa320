/*
 * Checks how `addToList` merges messages by their sender.
 */
import { type AppNotification, addToList, createNotification } from "./notificationList";

const write = (senderId: string, body: string) =>
  createNotification({ type: "new_message", title: "", body, data: { type: "new_message", senderId } });

test("a lively conversation takes one place in the list, and pushes nothing else out", () => {
  const read = { ...write("7", "read"), isRead: true };
  let list: AppNotification[] = [read];
  for (const [senderId, body] of [
    ["7", "one"],
    ["8", "other"],
    ["7", "two"],
    ["7", "three"],
  ] as const)
    list = addToList(list, write(senderId, body));
  // The three unread messages from 7 end as one entry on top, while the read one keeps its own
  // place.
  expect(list.map(({ body }) => body)).toEqual(["three", "other", "read"]);
});
