import { queryOptions } from "@tanstack/react-query";
import { apiClient } from "core/api/apiClient";
import { number } from "core/api/records";

/** What somebody has done as an organiser of pilgrimages. */
export interface OrganizerStats {
  organizedCount: number;
  averageRating: number;
  totalParticipants: number;
  recommendations: number;
}

export type OrganizerTier = "master" | "experienced" | "organizer" | "novice";

export const organizerStatsQuery = (userId: number) =>
  queryOptions({
    queryKey: ["organizerStats", userId],
    queryFn: async (): Promise<OrganizerStats> => {
      const { data } = await apiClient.get(`/yatra/organizer/${userId}/stats`);
      return {
        organizedCount: number(data.organizedCount),
        averageRating: number(data.averageRating),
        totalParticipants: number(data.totalParticipants),
        recommendations: number(data.recommendations),
      };
    },
  });

export function findTier({ organizedCount, averageRating }: OrganizerStats): OrganizerTier {
  if (organizedCount >= 10 && averageRating >= 4.5) return "master";
  if (organizedCount >= 5 && averageRating >= 4) return "experienced";
  return organizedCount >= 1 ? "organizer" : "novice";
}
