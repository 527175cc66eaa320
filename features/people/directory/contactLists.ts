import type { Contact, ContactsPage } from "core/directory/contact";
import type { ContactsKind } from "core/directory/contactCaches";
import type { PlaceNames } from "core/location/placeNames";
import { createSearch } from "core/words";

/** Somebody can move to another page while the pages are read: they keep their first place, with their latest record. */
export function mergeContactsPages(pages: ContactsPage[] = []): Contact[] {
  const merged = new Map<number, Contact>();
  for (const { items = [] } of pages) for (const contact of items) merged.set(contact.ID, contact);
  return [...merged.values()];
}

interface Choice {
  kind: ContactsKind;
  userId?: number;
  /** All of them, known from the start. */
  friends: Contact[];
  blockedIds: Set<number>;
  cities: string[];
  /** Tells whom somebody looks for. */
  isFound: (contact: Contact) => boolean;
}

/** Whom a list shows: friends come first among everybody, on whatever page the server has them. */
export function chooseContacts(contacts: Contact[], choice: Choice): Contact[] {
  const { kind, userId, friends, blockedIds, cities, isFound } = choice;
  const isWanted = (contact: Contact) => {
    if (contact.ID === userId) return false;
    if (kind === "blocked") return isFound(contact);
    if (blockedIds.has(contact.ID)) return false;
    if (kind === "friends") return isFound(contact);
    return cities.length === 0 || cities.includes(contact.city ?? "");
  };
  const wanted = contacts.filter(isWanted);
  if (kind !== "all") return wanted;
  const found = new Map(wanted.map((contact) => [contact.ID, contact]));
  const first = friends
    .filter((friend) => found.has(friend.ID) || (isWanted(friend) && isFound(friend)))
    .map((friend) => found.get(friend.ID) ?? friend);
  const friendIds = new Set(first.map(({ ID }) => ID));
  return [...first, ...wanted.filter(({ ID }) => !friendIds.has(ID))];
}

/** Finds people by their names and places, as the reader's language and the record call these. */
export function searchPeople(typed: string, names: Pick<PlaceNames, "city" | "country">) {
  const isWanted = createSearch(typed);
  return ({ karmicName, spiritualName, nickname, city, country, yatra }: Contact): boolean => {
    const places = [city, names.city(city), country, names.country(country)];
    return isWanted(karmicName, spiritualName, nickname, yatra, ...places);
  };
}

/** How many of these people live in each city, and in how many countries. */
export function countPlaces(contacts: Contact[]): { cities: Map<string, number>; countries: number } {
  const cities = new Map<string, number>();
  for (const { city } of contacts) if (city) cities.set(city, (cities.get(city) ?? 0) + 1);
  const countries = new Set(contacts.map(({ country }) => country).filter(Boolean));
  return { cities, countries: countries.size };
}
