import type { DisplayMessage } from "./DisplayMessage";
import {
  addMessage,
  addOlder,
  findArrived,
  forgetOlder,
  joinMessages,
  type MessageList,
  markBreak,
  type OwnItem,
  renewNewest,
} from "./messageList";

const message = (id: number | string): DisplayMessage => ({ id: String(id), text: `${id}`, sender: "user" });
/** A page with the messages from one id to another. */
const load = (from: number, to: number): MessageList => ({
  items: Array.from({ length: to - from + 1 }, (_, index) => message(from + index)),
  hasMore: from > 1,
  nextBeforeId: from > 1 ? from : null,
});
const idsOf = ({ items }: MessageList) => items.map(({ id }) => Number(id));
const range = (from: number, to: number) => idsOf(load(from, to));

test.each([
  ["nothing new", load(1, 60), load(31, 60), range(1, 60)],
  ["a few new ones", load(11, 60), load(36, 65), range(11, 65)],
  ["so many new ones that there would be a gap", load(31, 60), load(71, 100), range(71, 100)],
  ["a deletion of the last one", load(1, 60), load(31, 59), range(1, 59)],
  ["a deletion of all", load(1, 9), load(1, 0), []],
  ["older ones than were loaded", load(50, 60), load(31, 60), range(31, 60)],
])("merges a newest page with %s", (_, known, fresh, ids) => {
  const renewed = renewNewest(known, fresh, Number(known.items.at(-1)?.id));
  expect(idsOf(renewed)).toEqual(ids);
  // Scrolling to the top continues from there.
  const [first = 1] = ids;
  expect(renewed).toMatchObject({ hasMore: first > 1, nextBeforeId: first > 1 ? first : null });
});

test("keeps messages that arrive while the newest page is being fetched", () => {
  const arrived = addMessage(load(1, 60), message(61));
  expect(idsOf(renewNewest(arrived, load(31, 60), 60))).toEqual(range(1, 61));
});

test("messages missed while offline don't leave an unnoticed gap", () => {
  // The connection returned, fetching the newest page failed, and new messages arrived live.
  let list = markBreak(load(1, 30));
  for (const id of range(71, 110)) list = addMessage(list, message(id));
  list = markBreak(list);
  expect(idsOf(renewNewest(list, load(81, 110), 110))).toEqual(range(81, 110));
  expect(idsOf(renewNewest(list, load(21, 110), 110))).toEqual(range(1, 110));
});

test("a reopened conversation keeps only its newest messages", () => {
  const list = forgetOlder(load(1, 5000));
  expect(idsOf(list)).toEqual(range(4941, 5000));
  expect(idsOf(addOlder(list, load(4911, 4940)))).toEqual(range(4911, 5000));
  expect(list).toMatchObject({ hasMore: true, nextBeforeId: 4941 });
  expect(forgetOlder(load(1, 9))).toEqual(load(1, 9));
});

test("messages are sorted by id, without duplicates", () => {
  let list = load(11, 13);
  for (const id of [16, 15, 16, 12]) list = addMessage(list, message(id));
  expect(idsOf(list)).toEqual([11, 12, 13, 15, 16]);
  expect(idsOf(addOlder(list, load(1, 11)))).toEqual([...range(1, 13), 15, 16]);
});

test("local items keep their position, whatever the device's clock says", () => {
  const ownItems = [
    { ...message("pending_1"), after: 2 },
    { ...message("user_2"), after: 2 },
    { ...message(1_700_000_000_000), after: 3 },
  ];
  const shown = joinMessages(load(1, 4).items, ownItems, new Map()).map(({ id }) => id);
  expect(shown).toEqual(["1", "2", "pending_1", "user_2", "3", "1700000000000", "4"]);
});

test("unconfirmed items are matched with messages by their content, one message each, pending ones first", () => {
  const text = (id: string, words: string, more: object = {}) =>
    ({ id, text: words, sender: "user", type: "text", ...more }) as OwnItem;
  const stored = [text("10", "ok"), text("12", "ok"), text("13", "ok", { sender: "other" })];
  const lost = text("lost", "ok", { status: "failed", after: 10 });
  const sending = text("sending", "ok", { status: "sending", after: 10 });
  const waiting = text("waiting", "ok", { status: "sending" });
  const find = (...items: OwnItem[]) =>
    [...findArrived(stored, items, new Map())].map(([{ id }, message]) => `${id} ${message.id}`);
  expect(find(lost)).toEqual(["lost 12"]);
  expect(find(lost, sending)).toEqual(["sending 12"]);
  expect(find(waiting)).toEqual([]);
  expect(joinMessages(stored, [lost, sending, waiting], new Map()).map(({ id }) => id)).toEqual([
    "10",
    "lost",
    "12",
    "13",
    "waiting",
  ]);
});
