/*
 * Checks reviews and view counts on one core with default settings, shared by both tests. They use
 * the same subject, but reviews and views have separate tables, so neither test disturbs the
 * other's counts.
 */
import { defaultSettings } from "../settings";
import { openCore } from "./core";
import { Input } from "./input";
import { readOpinion } from "./reviews";
import { Zone } from "./zone";

const core = openCore(defaultSettings);
const { accounts, clock, reviews } = core;
afterAll(core.close);

test("each user has one review per subject", () => {
  const [anna, boris] = [accounts.create({}).ID, accounts.create({}).ID];
  const say = (author: number, rating: number) =>
    reviews.add("stay:1", author, readOpinion(new Input({ rating, comment: " Good " })));
  expect(reviews.sumUp("stay:1")).toEqual({ rating: 0, reviewsCount: 0 });
  say(anna, 5);
  say(boris, 4);
  expect(() => say(anna, 1)).toThrow("already");
  // A new author each time, so that the refusal cannot come from the rule of one review per user.
  for (const rating of [0, 6, 4.5]) expect(() => say(accounts.create({}).ID, rating)).toThrow();
  expect(reviews.sumUp("stay:1")).toEqual({ rating: 4.5, reviewsCount: 2 });
  expect(reviews.list("stay:1", anna, { limit: 1, offset: 0 })).toMatchObject({
    items: [{ author: { ID: boris }, rating: 4, comment: "Good" }],
    counts: { total: 2, totalPages: 2 },
  });
});

test("a view counts once per user and day, in the viewer's time zone", () => {
  const hour = 3_600_000;
  const [anna, boris] = [accounts.create({ timezone: "Asia/Kolkata" }), accounts.create({})];
  const midnight = new Zone("Asia/Kolkata").startOfDay(clock.now()) + 24 * hour;
  const lookAt = (time: number) => {
    clock.advance(time - clock.now());
    return [anna, anna, boris].map((viewer) => reviews.see("stay:1", viewer));
  };
  expect(lookAt(midnight - hour)).toEqual([true, false, true]);
  // Midnight in Kolkata is 18:30 UTC. At 19:30 UTC only Anna has a new day; Boris gets his by the
  // next look, at 00:30 UTC.
  expect(lookAt(midnight + hour)).toEqual([true, false, false]);
  // The day begins in Greenwich now.
  expect(lookAt(midnight + 6 * hour)).toEqual([false, false, true]);
});
