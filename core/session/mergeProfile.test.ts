/*
 * Merges one entry into a user whose `nickname` differs from the earlier snapshot, and compares
 * the whole result.
 */
import { mergeProfile } from "./mergeProfile";

const user = { ID: 1, city: "Moscow", latitude: 55.7, longitude: 37.6, nickname: "vera" };

test("the directory entry updates the user, except for missing coordinates and fields changed meanwhile", () => {
  // Latitude 0 counts as missing, like the absent longitude, so 55.7 and 37.6 stay.
  const entry = { ID: 1, city: "Pune", latitude: 0, karmicName: "Vera", nickname: "old" };
  const changedMeanwhile = { ...user, nickname: "new" };
  expect(mergeProfile(changedMeanwhile, entry, user)).toEqual({
    ID: 1,
    city: "Pune",
    latitude: 55.7,
    longitude: 37.6,
    karmicName: "Vera",
    nickname: "new",
  });
});
