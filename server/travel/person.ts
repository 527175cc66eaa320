import type { TravelPerson } from "features/travel";
import type { Core } from "../core/core";

/** The organiser, host or reviewer of a trip or stay, as the viewer may see them. Nameless once the account is deleted. */
export function describePerson({ contacts }: Core, viewer: number, user: number): TravelPerson {
  const {
    avatarUrl = "",
    spiritualName = "",
    karmicName = "",
    city = "",
    country = "",
  } = contacts.find(viewer, user) ?? {};
  return { avatarUrl, spiritualName, karmicName, city, country };
}
