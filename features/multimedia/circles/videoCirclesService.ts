import { apiClient } from "core/api/apiClient";
import { flag, id, list, text } from "core/api/records";

/** A short video that is shown round, for as long as it lasts. */
export interface VideoCircle {
  id: number;
  thumbnailUrl: string;
  /** The tradition under which it was published, "" for none. */
  matha: string;
  /** Somebody has paid for it to be seen more. */
  premiumBoostActive: boolean;
}

/** Everybody's circles, or only those of the user's friends. */
export type CircleScope = "all" | "friends";

interface VideoCircleQuery {
  status?: "active" | "expired" | "deleted";
  scope?: CircleScope;
  limit?: number;
}

export const videoCirclesService = {
  async getVideoCircles(query: VideoCircleQuery = {}): Promise<{ circles: VideoCircle[] }> {
    const { data } = await apiClient.get("/video-circles", { query: { ...query } });
    return {
      circles: list(data.circles, (circle) => ({
        id: id(circle.id),
        thumbnailUrl: text(circle.thumbnailUrl),
        matha: text(circle.matha),
        premiumBoostActive: flag(circle.premiumBoostActive),
      })),
    };
  },
};
