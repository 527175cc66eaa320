/*
 * Checks findTier around its limits: ten trips rated 4.4 miss the top tier, and four trips rated 5
 * still give "organizer".
 */
import { findTier } from "./organizerStats";

test.each([
  [10, 4.5, "master"],
  [10, 4.4, "experienced"],
  [5, 4, "experienced"],
  [4, 5, "organizer"],
  [1, 0, "organizer"],
])("%d trips with a rating of %d make a %s", (organizedCount, averageRating, tier) => {
  expect(findTier({ organizedCount, averageRating, totalParticipants: 0, recommendations: 0 })).toBe(tier);
});
