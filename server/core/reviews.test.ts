import { usualSettings } from "../settings";
import { openCore } from "./core";
import { Input } from "./input";

const core = openCore(usualSettings);
const { accounts, clock, reviews } = core;
afterAll(core.close);

test("each person has one voice, and looks once a day", () => {
  const [anna, boris] = [accounts.create({}).ID, accounts.create({}).ID];
  const say = (author: number, rating: number) =>
    reviews.add("product:1", author, new Input({ rating, comment: " Good " }), { isVerified: true });
  expect(reviews.sumUp("product:1")).toEqual({ rating: 0, reviewsCount: 0 });
  say(anna, 5);
  say(boris, 4);
  expect(() => say(anna, 1)).toThrow("already");
  for (const rating of [0, 6, 4.5]) expect(() => say(accounts.create({}).ID, rating)).toThrow();
  expect(reviews.sumUp("product:1")).toEqual({ rating: 4.5, reviewsCount: 2 });
  expect(reviews.list("product:1", { limit: 1, offset: 0 })).toMatchObject({
    items: [{ author: boris, rating: 4, comment: "Good", details: { isVerified: true } }],
    counts: { total: 2, totalPages: 2 },
  });

  for (const viewer of [anna, anna, boris]) reviews.see("product:1", viewer);
  expect(reviews.countViews("product:1")).toBe(2);
  clock.advance(24 * 3_600_000);
  reviews.see("product:1", anna);
  expect(reviews.countViews("product:1")).toBe(3);
});
