import type { TravelPerson } from "features/travel";
import type { Core } from "../core/core";

/** The organiser, host or reviewer of a trip or stay. Nameless once the account is deleted. */
export function describePerson({ accounts }: Core, user: number): TravelPerson {
  const {
    avatarUrl = "",
    spiritualName = "",
    karmicName = "",
    city = "",
    country = "",
  } = accounts.find(user) ?? {};
  return { avatarUrl, spiritualName, karmicName, city, country };
}
