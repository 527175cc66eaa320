/*
 * Reads one playlist and lists its tracks, each with a button to remove it. A press on a row opens
 * the video or the audio player, depending on the track's media type.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Music from "lucide-react-native/icons/music";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { mediaKeys } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import { TrackRow } from "../catalogue/TrackRow";
import type { MultimediaRoutes } from "../routes";
import { RemoveTrackButton } from "./RemoveTrackButton";

/** Tracks of a playlist. */
export default function PlaylistDetailScreen({
  playlistId,
  playlistName,
}: MultimediaRoutes["PlaylistDetail"]) {
  const { t, language } = useTranslation();
  // The key begins with the one that `RemoveTrackButton` invalidates. The language is appended, so
  // each language has its own cached result and a switch reads the details anew.
  const details = useRead({
    queryKey: [...mediaKeys.playlist(useUserId(), playlistId), language],
    queryFn: () => multimediaService.getPlaylistDetails(playlistId),
  });
  // The name from the route fills the header until the details arrive. An empty name is skipped as
  // well, down to the general word for a playlist.
  const name = details.data?.playlist.name || playlistName || t("multimedia.playlists.playlist");
  return (
    <Screen header={<Header title={name} />} variant="media">
      <PagedList
        query={details}
        items={details.data?.items}
        renderItem={({ mediaTrackId, track }) => (
          <TrackRow track={track} onPress={() => track && play(track)}>
            <RemoveTrackButton playlistId={playlistId} trackId={mediaTrackId} title={track?.title} />
          </TrackRow>
        )}
        loading={<ListSkeleton />}
        empty={<Empty icon={Music} title={t("multimedia.playlists.empty")} />}
      />
    </Screen>
  );
}

/**
 * Anything other than "video" goes to the audio player. An item can lack its track; its row then
 * ignores the press, but can still be removed by `mediaTrackId`.
 */
const play = (track: MediaTrack) =>
  track.mediaType === "video" ? open("VideoPlayer", { video: track }) : open("AudioPlayer", { track });
