/*
 * Tests the order of the calls and the labels for their age.
 */
import type { Translate } from "core/language/useTranslation";
import { readWaiterCall, type WaiterCall } from "../../cafeRecords";
import { formatAge, sortCalls } from "./calls";

/**
 * Reading an empty record fills in the other fields, so a test names only what it checks.
 */
const call = (id: number, status: WaiterCall["status"]) => ({ ...readWaiterCall({}), id, status });

test("sorts waiting calls first and keeps only the latest five that are done", () => {
  const done = [1, 2, 3, 4, 5, 6, 7].map((id) => call(id, "completed"));
  const sorted = sortCalls([...done, call(8, "acknowledged"), call(9, "pending"), call(10, "pending")]);
  expect(sorted.map(({ id }) => id)).toEqual([9, 10, 8, 1, 2, 3, 4, 5]);
});

/** Fake translation: the last part of the key, then the values. */
const t = ((key: string, values: object = {}) =>
  [key.split(".").pop(), ...Object.values(values)].join(" ")) as Translate;

// Minutes are rounded before the unit is chosen: 29 s gives 0 and 30 s gives 1, while 59.5 minutes
// become 60 and so 1 hour. 150 minutes are cut to 2 hours.
test.each([
  ["11:59:31", "now"],
  ["11:59:30", "minutes 1"],
  ["11:00:30", "hours 1"],
  ["09:30:00", "hours 2"],
])("a call made at %s is labelled %s at noon", (time, expected) => {
  const now = Date.parse("2027-01-05T12:00:00Z");
  expect(formatAge({ createdAt: `2027-01-05T${time}Z` }, now, t)).toBe(expected);
});
