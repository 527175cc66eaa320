/*
 * Tests the limit of urgency and the chain of steps.
 */
import type { CafeOrderStatus } from "../../cafeRecords";
import { isUrgent, nextSteps } from "./orderSteps";

const now = Date.parse("2027-01-05T12:00:00Z");

// At 11:44:31 the order is 15 min 29 s old and rounds to 15; one second more rounds to 16, past
// the limit. The last order lies in the future and counts as 0 minutes.
test.each<[string, CafeOrderStatus, boolean]>([
  ["2027-01-05T11:44:31Z", "new", false],
  ["2027-01-05T11:44:30Z", "new", true],
  ["2027-01-05T09:00:00Z", "served", true],
  ["2027-01-05T09:00:00Z", "completed", false],
  ["2027-01-05T12:05:00Z", "new", false],
])("an order placed at %s with status %s: urgent is %s", (createdAt, status, expected) => {
  expect(isUrgent({ createdAt, status }, now)).toBe(expected);
});

test("an order passes through all steps from new to completed", () => {
  const way: CafeOrderStatus[] = ["new"];
  for (let step = nextSteps.new; step; step = nextSteps[step.status]) way.push(step.status);
  expect(way).toEqual(["new", "confirmed", "preparing", "ready", "served", "completed"]);
});
