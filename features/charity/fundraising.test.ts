/*
 * Checks the limits of progress, the pausing of donations and the wording of a donation's age.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import type { CharityProject } from "./charityRecords";
import { isPaused, progressOf } from "./fundraising";
import { formatAge } from "./project/giftAge";

/**
 * A fixed clock, shared by minutesAgo and the tested functions, keeps results at the exact limits
 * independent of when the tests run.
 */
const now = Date.UTC(2027, 0, 5, 12);
const minutesAgo = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

test.each([
  [50, 200, 0.25],
  [300, 200, 1],
  [300, 0, 0],
])("%i raised of %i is a progress of %d", (raisedAmount, goalAmount, share) => {
  expect(progressOf({ raisedAmount, goalAmount } as CharityProject)).toBe(share);
});

// An empty or unreadable date parses to NaN, and NaN < now is false, so such projects stay open
// for donations.
test.each([
  [minutesAgo(1), true],
  [minutesAgo(-1), false],
  ["", false],
  ["soon", false],
])("with a report due %j, donations are paused: %s", (nextReportDue, isWaiting) => {
  expect(isPaused({ nextReportDue } as CharityProject, now)).toBe(isWaiting);
});

test.each([
  [-5, "just now"],
  [0.98, "just now"],
  [59, "59 min ago"],
  [60, "1 hr ago"],
  [24 * 60 - 1, "23 hr ago"],
  [24 * 60, "1 d ago"],
])("a donation made %d minutes ago is labelled %s", async (minutes, words) => {
  await textsReady();
  await changeLanguage("en");
  expect(formatAge(minutesAgo(minutes), now, getTranslation().t)).toBe(words);
});
