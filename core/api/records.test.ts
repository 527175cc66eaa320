/*
 * Feeds malformed values to the field readers, which must answer with a value of their own type
 * instead of throwing, and then checks which words `failureText` picks for each kind of error.
 */
import { ApiFailure, failureText, UserError } from "./failure";
import { id, list, number, oneOf, record, text } from "./records";

test("readers return their type whatever the server sends", () => {
  const strange = [undefined, null, {}, [], true, "a word"];
  expect(strange.map(id)).toEqual(strange.map(() => 0));
  // `Number("a word")` is NaN, which isn't finite, and `true` isn't coerced to 1, so both end as
  // 0.
  expect(strange.map(number)).toEqual(strange.map(() => 0));
  expect(strange.map(text)).toEqual(["", "", "", "", "", "a word"]);
  expect(strange.map((value) => oneOf(value, ["new", "paid"]))).toEqual(strange.map(() => undefined));
  expect([record(null), record("a word"), record({ a: {} })]).toEqual([{}, {}, { a: {} }]);
  expect([id("7"), id(-7), id(7.5), number("7.5"), text(7)]).toEqual([7, 0, 0, 7.5, "7"]);
  expect(list({ items: [] }, text)).toEqual([]);
  // Null items are dropped before the reader sees them; otherwise `text` would turn the null into
  // a third item, "".
  expect(list(["a", null, "b"], text)).toEqual(["a", "b"]);
});

/**
 * Returns the key itself, so the table can name the expected translation in no particular
 * language.
 */
const t = ((key: string) => key) as Parameters<typeof failureText>[1];
const request = { method: "POST", path: "/orders" };

test.each([
  [
    "the server's message",
    new ApiFailure({ status: 409, body: { error: " Sold out " } as never, request }),
    "Sold out",
  ],
  ["an error without a message", new ApiFailure({ status: 500, request }), "Not ordered"],
  ["a timeout", new ApiFailure({ code: "ECONNABORTED", request }), "app.timeout"],
  ["a network error", new ApiFailure({ code: "ERR_NETWORK", request }), "app.noConnection"],
  ["a UserError", new UserError("Choose a photo"), "Choose a photo"],
  ["an exception of our own", new TypeError("undefined is not a function"), "Not ordered"],
])("the message for %s", (_, error, words) => {
  expect(failureText(error, t, "Not ordered")).toBe(words);
});
