import { useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { markFavorite } from "./adsQueries";
import { adsService } from "./adsService";

/** Keeps an ad among the favourites, or no more. It shows wherever the ad stands. */
export function useFavorite(adId: number, onFailure: (error: unknown) => void) {
  const cache = useQueryClient();
  const userId = useUserId();
  return useAction(() => adsService.toggleFavorite(adId), {
    onSuccess: (isFavorite) => markFavorite(cache, userId, adId, isFavorite),
    onFailure,
  });
}
