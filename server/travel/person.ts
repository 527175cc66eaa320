import type { TravelPerson } from "features/travel";
import type { Core } from "../core/core";

/** Whoever organises, hosts or judges, as trips and stays show them. Who has left the community has no name any more. */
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
