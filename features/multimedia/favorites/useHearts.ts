import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { mediaKeys } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";

/** The ids of what the person has among their favourites, read anew at each visit: the latest hundred. */
export function useHearts() {
  const userId = useUserId();
  return useRead({
    queryKey: mediaKeys.hearts(userId),
    queryFn: readHearts,
    staleTime: 0,
  });
}

const readHearts = async (): Promise<number[]> =>
  (await multimediaService.getFavorites(1, 100)).tracks.map(({ ID }) => ID);

/** Gives a heart to a track, or takes it back. The heart changes once the server knows of it. */
export function useHeartAction(trackId: number, isFavorite: boolean) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useAction(() => multimediaService.setFavorite(trackId, !isFavorite), {
    onSuccess: () => void keepHeart(cache, userId, trackId, !isFavorite),
    onFailure: (error) => showFailure(error, "multimedia.favorites.changeFailed"),
  });
}

/** Without reading them again: one beyond the latest hundred would lose its heart by that. */
export async function keepHeart(
  cache: QueryClient,
  userId: number | undefined,
  trackId: number,
  isFavorite: boolean,
): Promise<void> {
  const queryKey = mediaKeys.hearts(userId);
  // Its answer may not know of this yet.
  await cache.cancelQueries({ queryKey });
  if (!cache.getQueryData(queryKey)) return cache.invalidateQueries({ queryKey });
  cache.setQueryData<number[]>(queryKey, (ids = []) => {
    const others = ids.filter((id) => id !== trackId);
    return isFavorite ? [...others, trackId] : others;
  });
}
