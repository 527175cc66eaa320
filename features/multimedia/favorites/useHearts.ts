import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { mediaKeys } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";

/** Ids of the latest hundred favourites, refetched at each visit. */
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

/** Adds a track to the favourites or removes it. Not optimistic: the heart changes after the response. */
export function useHeartAction(trackId: number, isFavorite: boolean) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useAction(() => multimediaService.setFavorite(trackId, !isFavorite), {
    onSuccess: () => void keepHeart(cache, userId, trackId, !isFavorite),
    onFailure: (error) => showFailure(error, "multimedia.favorites.changeFailed"),
  });
}

/** Updates the cached ids. Refetching them would drop a favourite that isn't among the latest hundred. */
export async function keepHeart(
  cache: QueryClient,
  userId: number | undefined,
  trackId: number,
  isFavorite: boolean,
): Promise<void> {
  const queryKey = mediaKeys.hearts(userId);
  // A response that is under way may lack this change.
  await cache.cancelQueries({ queryKey });
  if (!cache.getQueryData(queryKey)) return cache.invalidateQueries({ queryKey });
  cache.setQueryData<number[]>(queryKey, (ids = []) => {
    const others = ids.filter((id) => id !== trackId);
    return isFavorite ? [...others, trackId] : others;
  });
}
