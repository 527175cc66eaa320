import { isAuthorEditAllowed } from "./isAuthorEditAllowed";

const at = "2027-01-05T10:00:00.000Z";
const dayLater = Date.parse("2027-01-06T10:00:00.000Z");

test.each([
  ["a day after it came out", { status: "published", publishedAt: at, CreatedAt: "" }, dayLater, true],
  ["a moment later", { status: "published", publishedAt: at, CreatedAt: "" }, dayLater + 1, false],
  ["by when it was written", { status: "published", publishedAt: "", CreatedAt: at }, dayLater, true],
  ["without a date", { status: "published", publishedAt: "", CreatedAt: "" }, dayLater, false],
  ["with a broken one", { status: "published", publishedAt: "soon", CreatedAt: at }, dayLater, false],
  ["an old draft", { status: "draft", publishedAt: "", CreatedAt: at }, dayLater * 2, true],
])("%s", (_, post, now, isAllowed) => {
  expect(isAuthorEditAllowed(post, now)).toBe(isAllowed);
});
