/*
 * Checks countTests on sample outputs; a flaky test counts as passed, so 5 passed and 1 flaky give
 * 6, and toEqual lets undefined counts match absent keys.
 */
import { countTests } from "./steps";

test.each([
  ["Tests:       1 failed, 2 passed, 3 total", { passed: 2, failed: 1, flaky: [] }],
  ["  3 passed (2.1s)", { passed: 3, flaky: [] }],
  [
    "  1 failed\n    a.test.ts:3:5 › late ───\n  1 flaky\n    b.test.ts:7:1 › slow ──────\n  5 passed (2.1s)",
    { passed: 6, failed: 1, flaky: ["b.test.ts:7:1 › slow"] },
  ],
  ["Found 2 errors.", { flaky: [] }],
])("counts the results in %j", (output, counts) => {
  expect(countTests(output)).toEqual(counts);
});
