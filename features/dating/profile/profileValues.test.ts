/*
 * Checks the way of a stored profile into the editor's values and back. Each case starts from one
 * complete profile and overrides a few fields, so the outcome depends on those alone.
 */
import { readProfile } from "../datingRecords";
import { findMissing, readProfileValues, writeProfileValues } from "./profileValues";

const stored = {
  datingEnabled: true,
  bio: "Рисую",
  interests: "Киртан",
  lookingFor: "Друзей",
  maritalStatus: "Не замужем",
  dob: "1991-04-12",
  birthTime: "06:40",
  birthPlaceLink: "Kazan, Russia",
  city: "Moscow, Russia",
  datingSocialLinks: [{ ID: 7, platform: "vk", url: "vk.com/vera" }],
};
const read = (changes: object = {}) => readProfileValues(readProfile({ ...stored, ...changes } as never));

// Two spaces count as a missing bio, because values are trimmed first. The last row lacks two
// fields but expects nothing, as dating is switched off.
test.each([
  [{}, undefined],
  [{ bio: "  " }, "bio"],
  [{ birthPlaceLink: "" }, "birthPlaceLink"],
  [{ city: "" }, "city"],
  [{ datingEnabled: false, bio: "", city: "" }, undefined],
])("the first field that a profile with %j lacks for publication: %s", (changes, field) => {
  expect(findMissing(read(changes))?.field).toBe(field);
});

test("returns links with their ids, and leaves out empty ones", () => {
  const values = read();
  const added = { platform: "x", visible: true };
  values.links.push({ ...added, key: "a", url: "x.com/v" }, { ...added, key: "b", url: "  " });
  // Keys are gone, link "b" with its two spaces is dropped, and only the stored link has an id.
  expect(writeProfileValues(values).datingSocialLinks).toEqual([
    { id: 7, platform: "vk", url: "vk.com/vera", visible: true },
    { ...added, url: "x.com/v" },
  ]);
});

test("the user's own card is the one that others see", () => {
  const datingPosts = [{ body: "Пою" }, { body: "Пеку", status: "active" }];
  const { card } = readProfile({ ...stored, datingPosts } as never);
  // The post without a status isn't on the card, and the city ends before its comma.
  expect(card).toMatchObject({ city: "Moscow", datingPosts: [{ body: "Пеку" }] });
});
