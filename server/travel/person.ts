import type { TravelPerson } from "features/travel";
import type { Core } from "../core/core";

/** Whoever organises, hosts or judges, as trips and stays show them. */
export function describePerson({ accounts }: Core, user: number): TravelPerson {
  const { avatarUrl = "", spiritualName = "", karmicName = "", city = "", country = "" } = accounts.get(user);
  return { avatarUrl, spiritualName, karmicName, city, country };
}
