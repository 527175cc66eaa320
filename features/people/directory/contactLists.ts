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
  friendIds: Set<number>;
  blockedIds: Set<number>;
  cities: string[];
  search: string;
}

/** Whom a list shows: friends come first among everybody. */
export function chooseContacts(contacts: Contact[], choice: Choice): Contact[] {
  const { kind, userId, friendIds, blockedIds, cities, search } = choice;
  const isWanted = (contact: Contact) => {
    if (contact.ID === userId) return false;
    if (kind === "blocked") return hasText(contact, search);
    if (blockedIds.has(contact.ID)) return false;
    if (kind === "friends") return hasText(contact, search);
    return cities.length === 0 || cities.includes(contact.city ?? "");
  };
  const wanted = contacts.filter(isWanted);
  if (kind !== "all") return wanted;
  const isFriend = ({ ID }: Contact) => friendIds.has(ID);
  return [...wanted.filter(isFriend), ...wanted.filter((contact) => !isFriend(contact))];
}

function hasText({ karmicName, spiritualName, nickname, city, country, yatra }: Contact, search: string) {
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
