import { useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import type { Ad } from "./adRecords";
import { markFavorite } from "./adsQueries";
import { adsService } from "./adsService";

/** Keeps an ad among the favourites, or no more. It shows wherever the ad stands. */
export function useFavorite({ ID, isFavorite }: Ad, onFailure: (error: unknown) => void) {
  const cache = useQueryClient();
  const userId = useUserId();
  return useAction(() => adsService.setFavorite(ID, !isFavorite), {
    onSuccess: () => markFavorite(cache, userId, ID, !isFavorite),
    onFailure,
  });
}
