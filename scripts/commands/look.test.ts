import { readWish } from "./look";

test("a parameter is a number only where its route wants one", () => {
  const { params } = readWish(["Reader", "bookCode=bg", "chapter=2", "verse=13"]);
  expect(params).toEqual({ bookCode: "bg", chapter: 2, verse: "13" });
});
