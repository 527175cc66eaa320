/*
 * Pins down when a donation prompt is due, measured against a fixed clock, and which settings an
 * empty server response leads to.
 */
import { isPromptDue, readSupportPrompt } from "./supportPrompt";

const now = Date.UTC(2027, 0, 5);
const hoursAgo = (hours: number) => now - hours * 3_600_000;

test.each([
  [{}, hoursAgo(25), true],
  [{}, hoursAgo(23), false],
  [{}, 0, true],
  [{ cooldownHours: 0 }, hoursAgo(0.9), false], // at least an hour
  [{ cooldownHours: 0 }, hoursAgo(1.1), true],
  [{ projectId: 0 }, 0, false],
  [{ enabled: false }, 0, false],
])("with %j and a last answer at %d, the prompt is due: %s", (config, answeredAt, isDue) => {
  // A row's settings override these two, and `{}` relies on the default cooldown of 24 hours.
  const prompt = readSupportPrompt({ enabled: true, projectId: 4, ...config } as never);
  expect(isPromptDue(prompt, answeredAt, now)).toBe(isDue);
});

test("an empty server response disables the prompt", () => {
  expect(readSupportPrompt({})).toMatchObject({ enabled: false, projectId: 0, defaultAmount: 20 });
});
