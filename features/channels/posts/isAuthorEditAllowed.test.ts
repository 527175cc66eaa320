/*
 * Runs the edit check over a table of posts and moments, covering both sides of the one-day limit,
 * the fallback to the creation date, dates that give no time, and drafts.
 */
import { isAuthorEditAllowed } from "./isAuthorEditAllowed";

const at = "2027-01-05T10:00:00.000Z";
/**
 * Exactly 86,400,000 ms after `at`, the last moment still allowed; the second case adds one
 * millisecond and is refused.
 */
const dayLater = Date.parse("2027-01-06T10:00:00.000Z");

test.each([
  ["a day after publishing", { status: "published", publishedAt: at, CreatedAt: "" }, dayLater, true],
  [
    "more than a day after publishing",
    { status: "published", publishedAt: at, CreatedAt: "" },
    dayLater + 1,
    false,
  ],
  [
    "without a publishing date, by the creation date",
    { status: "published", publishedAt: "", CreatedAt: at },
    dayLater,
    true,
  ],
  ["without any date", { status: "published", publishedAt: "", CreatedAt: "" }, dayLater, false],
  ["with an unreadable date", { status: "published", publishedAt: "soon", CreatedAt: at }, dayLater, false],
  ["an old draft", { status: "draft", publishedAt: "", CreatedAt: at }, dayLater * 2, true],
])("%s", (_, post, now, isAllowed) => {
  expect(isAuthorEditAllowed(post, now)).toBe(isAllowed);
});
