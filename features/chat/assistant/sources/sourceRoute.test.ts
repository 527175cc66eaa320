/*
 * Checks which screen and parameters an address leads to, and which addresses lead to none. The
 * rows give address, metadata and title, then the expected screen and its parameters; `toEqual`
 * ignores undefined properties, so a route without `params` matches the row that expects
 * `undefined`.
 */
import { parseInternalAppRoute } from "./sourceRoute";

test.each([
  ["/library/books/bg", {}, "", "Reader", { bookCode: "bg", title: "BG" }],
  ["/library/books/bg?from=chat", {}, "Gita", "Reader", { bookCode: "bg", title: "Gita" }],
  [
    "/library/verses?bookCode=sb&canto=0&chapter=2&verse=3",
    {},
    "",
    "Reader",
    { bookCode: "sb", title: "SB", canto: 0, chapter: 2, verse: "3" },
  ],
  ["/library/verses?bookCode=bg&chapter=0&canto=", {}, "", "Reader", { bookCode: "bg", title: "BG" }],
  [
    "https://selvara.example",
    { bookCode: "bg", chapter: "2" },
    "",
    "Reader",
    { bookCode: "bg", title: "BG", chapter: 2 },
  ],
  ["/library/books", { bookCode: "bg" }, "", "LibraryHome", undefined],
  ["/library/categories/%D0%93%D0%B8%D1%82%D0%B0", {}, "", "BookList", { category: "Гита", title: "Гита" }],
  ["/services/4/schedule/", {}, "", "ServiceDetail", { serviceId: 4 }],
  ["/cafes/4/dishes/7?x=1", {}, "", "DishDetail", { cafeId: 4, dishId: 7 }],
  ["/dating/profile/12#bio", {}, "", "ContactProfile", { userId: 12 }],
])("%s opens a screen of the app", (url, metadata, title, screen, params) => {
  expect(parseInternalAppRoute(url, metadata, title)).toEqual({ screen, params });
});

// Near misses: `/library/books/` has an empty book code, `/services/4/reviews` isn't one of the
// accepted subpages, `news/4` lacks the leading slash, and a lone `%` makes decoding throw, which
// the parser turns into `undefined`.
test.each([
  "/library/",
  "/library/books/",
  "/services/4/reviews",
  "/products/x",
  "/library/categories/%",
  "news/4",
  "",
])("%j has no screen", (url) => {
  jest.spyOn(console, "warn").mockReturnValue();
  expect(parseInternalAppRoute(url, undefined)).toBeUndefined();
});
