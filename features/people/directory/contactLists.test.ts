/*
 * Tests the list functions with small handmade contacts: how pages are merged, and which people
 * each kind of list shows in which order. The table cases share the same people, friends and
 * blocked ID, and differ in the kind, the cities and the search.
 */
import type { Contact } from "core/directory/contact";
import type { ContactsKind } from "core/directory/contactCaches";
import { chooseContacts, mergeContactsPages, searchPeople } from "./contactLists";

// ID 7 is on both pages. It stays ahead of 8 but takes the later city, because setting an existing
// Map key replaces the value and keeps the position.
test("lists a person from two pages once, in the first position with the latest record", () => {
  const page = (...items: Contact[]) => ({ items, hasMore: true, total: 0 });
  const pages = [page({ ID: 7, city: "Пермь" }, { ID: 8 }), page({ ID: 9 }, { ID: 7, city: "Казань" })];
  expect(mergeContactsPages(pages)).toEqual([{ ID: 7, city: "Казань" }, { ID: 8 }, { ID: 9 }]);
  expect(mergeContactsPages()).toEqual([]);
});

const people: Contact[] = [
  { ID: 1, karmicName: "Я" },
  { ID: 2, karmicName: "Анна", city: "Казань" },
  { ID: 3, karmicName: "Борис", city: "Washington, D.C." },
  { ID: 4, karmicName: "Вера", city: "Казань" },
  { ID: 5, spiritualName: "Гопал", country: "Индия" },
];
// Дина is on a page that hasn't been loaded.
const friends: Contact[] = [
  { ID: 4, karmicName: "Вера" },
  { ID: 6, karmicName: "Дина", city: "Казань" },
  { ID: 5, spiritualName: "Гопал" },
];

// In the third case nobody matches locally, yet the loaded people 4, 5 and 2 stay. Friend 6 isn't
// among them and would need a local match, so that ID drops out.
test.each<[string, ContactsKind, { cities?: string[]; search?: string }, number[]]>([
  ["friends first, without blocked people and the user", "all", {}, [4, 6, 5, 2]],
  ["whole cities only", "all", { cities: ["Казань", "Washington"] }, [4, 6, 2]],
  ["whatever the server found", "all", { search: "nothing like this" }, [4, 5, 2]],
  ["friends by a part of their name or place", "friends", { search: "ИНД" }, [5]],
  ["blocked people", "blocked", { search: "бор" }, [3]],
])("a list shows %s", (_, kind, { cities = [], search = "" }, ids) => {
  const known = { userId: 1, friends, blockedIds: new Set([3]) };
  // With empty translations, a match can come only from the stored fields, such as the country of
  // ID 5.
  const names = { city: () => "", country: () => "" };
  const shown = chooseContacts(people, { kind, cities, isFound: searchPeople(search, names), ...known });
  expect(shown.map(({ ID }) => ID)).toEqual(ids);
});
