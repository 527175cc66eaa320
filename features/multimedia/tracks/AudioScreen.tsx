/*
 * Shows the audio catalogue as rows with search, traditions and categories above them. useTracks
 * holds the search and the filter: the chips report a change through narrow, and the query that
 * results goes to TrackList. Each row opens the player and carries its own buttons for the
 * playlist and the heart.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { SearchField } from "core/ui/SearchField";
import { Empty } from "core/ui/states";
import Music from "lucide-react-native/icons/music";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { TrackRow } from "../catalogue/TrackRow";
import { TraditionChips } from "../catalogue/TraditionChips";
import { countInteraction } from "../donation/countInteraction";
import { MediaSupportCard } from "../donation/MediaSupportCard";
import { HeartButton } from "../favorites/HeartButton";
import { useHearts } from "../favorites/useHearts";
import { AddToPlaylistButton } from "./AddToPlaylist";
import { CategoryChips } from "./CategoryChips";
import { TrackList } from "./TrackList";
import { useTracks } from "./useTracks";

/** Catalogue of audio tracks. */
export default function AudioScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  // Each chip row passes narrow only the field it changes.
  const { query, filter, narrow, search, setSearch } = useTracks("audio");
  // Loaded once for the screen, and each row then looks up its own id. Until the ids are there, no
  // track is shown as a favourite.
  const { data: hearts = [] } = useHearts();
  return (
    <TrackList
      title={t("multimedia.tracks.audioTitle")}
      query={query}
      renderItem={(track) => (
        <TrackRow
          track={track}
          onPress={() => {
            // Counted on the press itself, before the player opens; VideoScreen does the same.
            countInteraction(userId);
            // The whole record goes along as the player's parameter, not just its id.
            open("AudioPlayer", { track });
          }}
        >
          <AddToPlaylistButton track={track} />
          <HeartButton track={track} isFavorite={hearts.includes(track.ID)} />
        </TrackRow>
      )}
      loading={<ListSkeleton />}
      empty={<Empty icon={Music} title={t("multimedia.tracks.noAudio")} />}
    >
      <SearchField value={search} onSearch={setSearch} placeholder={t("multimedia.tracks.searchAudio")} />
      <MediaSupportCard place="AudioScreen" />
      <TraditionChips value={filter.tradition} onChange={(tradition) => narrow({ tradition })} />
      <CategoryChips value={filter.categoryId} onChange={(categoryId) => narrow({ categoryId })} />
    </TrackList>
  );
}
