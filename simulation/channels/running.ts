import type { Caller } from "../world/caller";
import { server } from "../world/server";
import { hour } from "../world/story";

export const day = 24 * hour;
const now = () => server.core.clock.now();
export const inDays = (days: number) => new Date(now() + days * day).toISOString().slice(0, 10);
export const inHours = (hours: number) => new Date(now() + hours * hour).toISOString();

export const block = (who: Caller, whom: Caller) => who.post("/blocks/add", { blockedId: whom.ID });

export const trip = {
  title: "Puri",
  theme: "other",
  description: "By the sea",
  maxParticipants: 0,
  startCity: "Delhi",
};

/** Publishes a trip that begins in five days, and returns its path. */
export async function offerTrip(organizer: Caller, title = trip.title): Promise<string> {
  const days = { startDate: inDays(5), endDate: inDays(9) };
  const { id } = (await organizer.post("/yatra", { ...trip, ...days, title })).body;
  await organizer.post(`/yatra/${id}/publish`, { billingConsent: true });
  return `/yatra/${id}`;
}
