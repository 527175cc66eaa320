/*
 * Reads the first page of the user's favourites and shows it as rows that open the audio player.
 * Each row carries a RemoveButton, which edits the cached result of this query after a confirmed
 * removal, so the row and the count in the header change without another request. With no tracks,
 * a hint leads to the audio screen instead.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import HeartOff from "lucide-react-native/icons/heart-off";
import Music from "lucide-react-native/icons/music";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { mediaKeys } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import { TrackRow } from "../catalogue/TrackRow";
import { RemoveButton } from "./RemoveButton";

/** The user's favourite tracks. */
export default function FavoritesScreen() {
  const { t, language } = useTranslation();
  // The language comes last in the key, so RemoveButton can reach the entries of all languages
  // through the shared prefix from mediaKeys.favorites.
  const favorites = useRead({
    queryKey: [...mediaKeys.favorites(useUserId()), language],
    // Page 1 with up to 50 tracks. The total is reported separately and can be larger than the
    // number of rows.
    queryFn: () => multimediaService.getFavorites(1, 50),
    staleTime: 0,
  });
  // Stays 0 until data arrives, which hides the count in the header rather than showing a zero
  // during loading.
  const total = favorites.data?.total ?? 0;
  const header = (
    <Header
      title={t("multimedia.hub.sections.favorites")}
      detail={total > 0 ? t("multimedia.favorites.count", { count: total }) : undefined}
    />
  );
  return (
    <Screen header={header} variant="media">
      <PagedList
        query={favorites}
        items={favorites.data?.tracks}
        renderItem={(track) => (
          <TrackRow track={track} onPress={() => open("AudioPlayer", { track })}>
            <RemoveButton track={track} />
          </TrackRow>
        )}
        loading={<ListSkeleton />}
        empty={
          <Empty
            icon={HeartOff}
            title={t("multimedia.favorites.empty")}
            body={t("multimedia.favorites.emptyHint")}
          >
            <Button
              icon={Music}
              title={t("multimedia.favorites.toAudio")}
              onPress={() => open("AudioScreen")}
            />
          </Empty>
        }
      />
    </Screen>
  );
}
