/*
 * Loads a user's figures as an organiser, passes the answer through readStats and ranks such
 * figures in tiers. The OrganizerStats type is derived from that reader, so a field added there
 * appears in the type too.
 */
import { queryOptions } from "@tanstack/react-query";
import { getJson } from "core/api/getJson";
import { number, shape } from "core/api/records";

export type OrganizerTier = "master" | "experienced" | "organizer" | "novice";

export const organizerStatsQuery = (userId: number) =>
  queryOptions({
    queryKey: ["organizerStats", userId],
    queryFn: async (): Promise<OrganizerStats> => {
      return readStats(await getJson(`/yatra/organizer/${userId}/stats`));
    },
  });

/**
 * Both limits of a tier must be met, and the highest is tried first: 12 trips rated 4.2 fall
 * through to "experienced". Below that the rating plays no part.
 */
export function findTier({ organizedCount, averageRating }: OrganizerStats): OrganizerTier {
  if (organizedCount >= 10 && averageRating >= 4.5) return "master";
  if (organizedCount >= 5 && averageRating >= 4) return "experienced";
  return organizedCount >= 1 ? "organizer" : "novice";
}

/** A user's record as an organiser of pilgrimages. */
export type OrganizerStats = ReturnType<typeof readStats>;
const readStats = shape({
  organizedCount: number,
  averageRating: number,
  totalParticipants: number,
  recommendations: number,
});
