import type { Contact, ContactsPage } from "core/directory/contact";
import type { ContactsKind } from "core/directory/contactCaches";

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
  search: string;
}

/** Whom a list shows: friends come first among everybody, on whatever page the server has them. */
export function chooseContacts(contacts: Contact[], choice: Choice): Contact[] {
  const { kind, userId, friends, blockedIds, cities, search } = choice;
  const isWanted = (contact: Contact) => {
    if (contact.ID === userId) return false;
    if (kind === "blocked") return hasText(contact, search);
    if (blockedIds.has(contact.ID)) return false;
    if (kind === "friends") return hasText(contact, search);
    return cities.length === 0 || cities.includes(contact.city ?? "");
  };
  const wanted = contacts.filter(isWanted);
  if (kind !== "all") return wanted;
  const found = new Map(wanted.map((contact) => [contact.ID, contact]));
  const first = friends
    .filter((friend) => found.has(friend.ID) || (isWanted(friend) && hasText(friend, search)))
    .map((friend) => found.get(friend.ID) ?? friend);
  const friendIds = new Set(first.map(({ ID }) => ID));
  return [...first, ...wanted.filter(({ ID }) => !friendIds.has(ID))];
}

export function hasText(
  { karmicName, spiritualName, nickname, city, country, yatra }: Contact,
  search: string,
) {
  const wanted = search.toLowerCase();
  const texts = [karmicName, spiritualName, nickname, city, country, yatra];
  return texts.some((text) => (text ?? "").toLowerCase().includes(wanted));
}

/** How many of these people live in each city, and in how many countries. */
export function countPlaces(contacts: Contact[]): { cities: Map<string, number>; countries: number } {
  const cities = new Map<string, number>();
  for (const { city } of contacts) if (city) cities.set(city, (cities.get(city) ?? 0) + 1);
  const countries = new Set(contacts.map(({ country }) => country).filter(Boolean));
  return { cities, countries: countries.size };
}
