/*
 * Writes calls through addEntry or as raw JSON in asyncStore, and reads them back through
 * getHistory. Both routes meet in the key of user 17, so that key is removed before each test. The
 * store's getItem is a jest mock, which lets the last test make a read fail or hang.
 */
import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { callHistoryService } from "./callHistoryService";

const { addEntry, getHistory } = callHistoryService;
const me = 17;
const call = { id: "call-1", userId: 7, name: "Anna", type: "outgoing", durationSec: 12.6 } as const;

beforeEach(async () => {
  await asyncStore.removeItem("call_history_v1@17");
  jest.spyOn(log, "failure").mockReturnValue();
});

test("keeps the last hundred calls of each user, newest first", async () => {
  const timestamp = (minute: number) => new Date(2027, 0, 5, 10, minute).toISOString();
  // The 101 calls exceed the limit by one: minute 0 drops out, so the last entry is minute 1.
  // Minute 100 rolls over to 11:40.
  for (let minute = 0; minute < 101; minute++)
    await addEntry(me, { ...call, id: `${minute}`, timestamp: timestamp(minute) });
  const calls = await getHistory(me);
  expect(calls).toHaveLength(100);
  expect(calls[0]).toMatchObject({ userId: 7, name: "Anna", durationSec: 13, timestamp: timestamp(100) });
  expect(calls.at(-1)?.timestamp).toBe(timestamp(1));
  expect(await getHistory(18)).toEqual([]);
});

test("a call that rang in several tabs has one entry", async () => {
  const rang = { ...call, type: "missed" } as const;
  // The second "missed" changes nothing, "incoming" replaces the entry with the same id, and the
  // last "missed" can't displace it.
  for (const entry of [rang, rang, { ...call, type: "incoming" } as const, rang]) await addEntry(me, entry);
  expect(await getHistory(me)).toMatchObject([{ type: "incoming" }]);
});

test("skips invalid stored entries", async () => {
  const good = {
    id: "1",
    name: " Anna ",
    type: "missed",
    timestamp: "2027-01-05T10:00:00Z",
    durationSec: -5,
  };
  const bad = [{ ...good, type: "video" }, { ...good, name: " " }, { ...good, timestamp: "soon" }, null];
  await asyncStore.setItem("call_history_v1@17", JSON.stringify([...bad, good]));
  expect(await getHistory(me)).toEqual([{ ...good, name: "Anna", durationSec: 0 }]);
});

test.each(["[]", "{}", "not JSON"])("reads %s as an empty list, and adds the next call", async (stored) => {
  await asyncStore.setItem("call_history_v1@17", stored);
  expect(await getHistory(me)).toEqual([]);
  expect(await addEntry(me, { ...call, name: " " })).toMatchObject([{ name: "Unknown" }]);
});

test("doesn't overwrite calls that can't be read in time", async () => {
  await addEntry(me, call);
  jest.mocked(asyncStore.getItem).mockRejectedValueOnce(new Error("locked"));
  await expect(addEntry(me, call)).rejects.toThrow("locked");

  jest.useFakeTimers();
  let answer = (_: string | null) => {};
  const stored = await asyncStore.getItem("call_history_v1@17");
  jest.mocked(asyncStore.getItem).mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  // The expectation is attached before the clock moves, else the rejection would have no handler
  // when it occurs.
  const adding = expect(addEntry(me, call)).rejects.toThrow("timeout");
  await jest.advanceTimersByTimeAsync(3000);
  await adding;
  // The read finishes after the timeout. By then isLate is set, so the updater throws instead of
  // returning a list to write.
  answer(stored);
  jest.useRealTimers();
  expect(await getHistory(me)).toHaveLength(1);
});
