import type { Contact, ContactsPage } from "core/directory/contact";
import type { ContactsKind } from "core/directory/contactCaches";
import type { PlaceNames } from "core/location/placeNames";
import { createSearch } from "core/words";

/** A person can move to another page while the pages load: they keep their first position, with their latest record. */
export function mergeContactsPages(pages: ContactsPage[] = []): Contact[] {
  const merged = new Map<number, Contact>();
  for (const { items = [] } of pages) for (const contact of items) merged.set(contact.ID, contact);
  return [...merged.values()];
}

interface Choice {
  kind: ContactsKind;
  userId?: number;
  /** All friends, loaded in advance. */
  friends: Contact[];
  blockedIds: Set<number>;
  cities: string[];
  /** Whether a person matches the search. */
  isFound: (contact: Contact) => boolean;
}

/** Filters the people of a list. Among everyone, friends come first, even from pages that aren't loaded yet. */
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

/** Returns a search for people by names and places, as stored and in the user's language. */
export function searchPeople(typed: string, names: Pick<PlaceNames, "city" | "country">) {
  const isWanted = createSearch(typed);
  return ({ karmicName, spiritualName, nickname, city, country, yatra }: Contact): boolean => {
    const places = [city, names.city(city), country, names.country(country)];
    return isWanted(karmicName, spiritualName, nickname, yatra, ...places);
  };
}

/** Counts the people in each city, and their countries. */
export function countPlaces(contacts: Contact[]): { cities: Map<string, number>; countries: number } {
  const cities = new Map<string, number>();
  for (const { city } of contacts) if (city) cities.set(city, (cities.get(city) ?? 0) + 1);
  const countries = new Set(contacts.map(({ country }) => country).filter(Boolean));
  return { cities, countries: countries.size };
}
