/*
 * Shows the video catalogue as a grid of cards that adapts to the window. useTracks supplies the
 * query, the search and the tradition filter, and TrackList places them. Pressing a card counts an
 * interaction and opens the player with the track as its video.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { SearchField } from "core/ui/SearchField";
import { Empty } from "core/ui/states";
import Film from "lucide-react-native/icons/film";
import { useWindowDimensions } from "react-native";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { TraditionChips } from "../catalogue/TraditionChips";
import { countInteraction } from "../donation/countInteraction";
import { MediaSupportCard } from "../donation/MediaSupportCard";
import { TrackList } from "./TrackList";
import { useTracks } from "./useTracks";
import { VideoCard } from "./VideoCard";

/** Catalogue of videos. */
export default function VideoScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  const { query, filter, narrow, search, setSearch } = useTracks("video");
  // One column for each full 320 of width: 700 gives 2, and 300 would give 0 but is raised to 1.
  // Being never 0, it also keeps TrackList in its layout for cards. The hook renders the screen
  // again when the window changes, for example on rotation.
  const columns = Math.max(Math.floor(useWindowDimensions().width / 320), 1);
  return (
    <TrackList
      title={t("multimedia.tracks.videoTitle")}
      query={query}
      columns={columns}
      renderItem={(track) => (
        <VideoCard
          track={track}
          onPress={() => {
            countInteraction(userId);
            // A track is passed as it is, whereas an episode of a series goes through toVideo
            // first.
            open("VideoPlayer", { video: track });
          }}
        />
      )}
      loading={<ListSkeleton height={280} count={3} />}
      empty={<Empty icon={Film} title={t("multimedia.tracks.noVideo")} />}
    >
      <MediaSupportCard place="VideoScreen" />
      <SearchField value={search} onSearch={setSearch} placeholder={t("multimedia.tracks.searchVideo")} />
      <TraditionChips value={filter.tradition} onChange={(tradition) => narrow({ tradition })} />
    </TrackList>
  );
}
