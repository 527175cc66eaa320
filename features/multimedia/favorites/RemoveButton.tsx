/*
 * Removes a track from the favourites list and then corrects two caches by hand: the ids behind
 * the hearts, and the list with its total. The request goes first, after a confirmation, and the
 * caches change only when it succeeds. A failure leaves both as they were and shows a message.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { mediaKeys } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import { HeartMark } from "./HeartButton";
import { keepHeart } from "./useHearts";

interface Favorites {
  tracks: MediaTrack[];
  total: number;
}

/** Heart button of the favourites list: removes the track after a confirmation. */
export function RemoveButton({ track: { ID: trackId, title } }: { track: MediaTrack }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const remove = useAction(() => multimediaService.setFavorite(trackId, false), {
    confirm: () =>
      dialog.confirm({
        title: t("multimedia.favorites.removeQuestion"),
        message: t("multimedia.favorites.removeMessage"),
        yes: t("common.delete"),
        danger: true,
      }),
    onSuccess: () => void forget(cache, userId, trackId),
    onFailure: (error) => showFailure(error, "multimedia.favorites.removeFailed"),
  });
  // The mark is always filled, because a row of this list is a favourite until it disappears.
  return <HeartMark title={title} isFavorite isBusy={remove.isRunning} onPress={remove.run} />;
}

async function forget(cache: QueryClient, userId: number | undefined, trackId: number): Promise<void> {
  void keepHeart(cache, userId, trackId, false);
  const queryKey = mediaKeys.favorites(userId);
  // A list response still under way could bring the removed track back, so it's cancelled before
  // the cache is edited.
  await cache.cancelQueries({ queryKey });
  // Matches by key prefix, so the list of each language is updated. An entry without data yields
  // undefined, which leaves it untouched.
  cache.setQueriesData<Favorites>({ queryKey }, (favorites) => favorites && without(favorites, trackId));
}

/**
 * Builds a new object, as cached data must not be mutated. With 50 tracks loaded out of 60,
 * removing one leaves 49 and a total of 59.
 */
const without = ({ tracks, total }: Favorites, trackId: number): Favorites => ({
  tracks: tracks.filter(({ ID }) => ID !== trackId),
  total: Math.max(total - 1, 0),
});
