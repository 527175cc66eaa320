import type { Translate } from "core/language/useTranslation";
import { readWaiterCall, type WaiterCall } from "../../cafeRecords";
import { sortCalls, tellAge } from "./calls";

const call = (id: number, status: WaiterCall["status"]) => ({ ...readWaiterCall({}), id, status });

test("who waits comes first, and only the latest five are shown of what is done", () => {
  const done = [1, 2, 3, 4, 5, 6, 7].map((id) => call(id, "completed"));
  const sorted = sortCalls([...done, call(8, "acknowledged"), call(9, "pending"), call(10, "pending")]);
  expect(sorted.map(({ id }) => id)).toEqual([9, 10, 8, 1, 2, 3, 4, 5]);
});

/** Tells which text is meant, and the number in it. */
const t = ((key: string, values: object = {}) =>
  [key.split(".").pop(), ...Object.values(values)].join(" ")) as Translate;

test.each([
  ["11:59:31", "now"],
  ["11:59:30", "minutes 1"],
  ["11:00:30", "hours 1"],
  ["09:30:00", "hours 2"],
])("a call made at %s was %s at noon", (time, expected) => {
  const now = Date.parse("2027-01-05T12:00:00Z");
  expect(tellAge({ createdAt: `2027-01-05T${time}Z` }, now, t)).toBe(expected);
});
