/*
 * Offers two buttons that put a track into the user's first playlist. Both share useAddToPlaylist,
 * which runs the request, marks the cached playlists as outdated and tells the user how it ended.
 * The playlist's name travels from addToFirst to the success message, and undefined in its place
 * means that there was no playlist.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { useTheme } from "core/ui/useTheme";
import ListPlus from "lucide-react-native/icons/list-plus";
import { StyleSheet } from "react-native";
import { mediaKeys } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";

/** Adds a track to the user's first playlist, and shows that playlist's name. */
function useAddToPlaylist(trackId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Two keys are outdated after adding: that of the playlists, and the one that starts with
  // "playlist" in the singular, which the first doesn't cover. The spread makes a new array of the
  // shared key.
  return useAction(() => addToFirst(trackId), {
    invalidates: [[...mediaKeys.playlists(userId)], [userId, "media", "playlist"]],
    // Having no playlist isn't a failure, so it arrives here too. The strict test for undefined
    // lets a playlist with an empty name still count as added to.
    onSuccess: (name) => {
      const message =
        name === undefined ? t("multimedia.tracks.noPlaylist") : t("multimedia.tracks.added", { name });
      void dialog.alert({ title: t("multimedia.hub.sections.playlists"), message });
    },
    onFailure: (error) => showFailure(error, "multimedia.tracks.addFailed"),
  });
}

/**
 * Uses the first playlist in the order of the answer. An empty answer leaves it undefined, so
 * nothing is added. The adding is awaited, so a failure there rejects and the name is returned
 * only after success.
 */
async function addToFirst(trackId: number): Promise<string | undefined> {
  const [playlist] = await multimediaService.getPlaylists(1, 100);
  if (playlist) await multimediaService.addTrackToPlaylist(playlist.ID, trackId);
  return playlist?.name;
}

/**
 * The label includes the track's title, which tells the otherwise equal buttons of a list apart.
 */
export function AddToPlaylistButton({ track }: { track: MediaTrack }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { run, isRunning } = useAddToPlaylist(track.ID);
  return (
    <IconButton
      icon={ListPlus}
      label={`${t("multimedia.tracks.addToPlaylist")}: ${track.title}`}
      color={colors.textSecondary}
      onPress={run}
      busy={isRunning}
    />
  );
}

/** The same button with a text. */
export function WideAddToPlaylistButton({ trackId }: { trackId: number }) {
  const { t } = useTranslation();
  const { run, isRunning } = useAddToPlaylist(trackId);
  return (
    <Button
      kind="secondary"
      icon={ListPlus}
      title={t("multimedia.tracks.addToPlaylist")}
      onPress={run}
      busy={isRunning}
      style={styles.wide}
    />
  );
}

const styles = StyleSheet.create({ wide: { minHeight: 44, paddingVertical: 6, borderRadius: 14 } });
