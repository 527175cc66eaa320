/*
 * Icon button that takes one track out of a playlist after a confirmation. `useAction` ties the
 * steps together: the question, the request, the refresh of the playlist and the message on
 * failure.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { useTheme } from "core/ui/useTheme";
import Trash from "lucide-react-native/icons/trash-2";
import { mediaKeys } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";

interface Props {
  playlistId: number;
  trackId: number;
  /**
   * Used for the button's label only; when absent or empty, a general text for an unknown track
   * takes its place.
   */
  title?: string;
}

export function RemoveTrackButton({ playlistId, trackId, title }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  // Invalidates the playlist's key without a language, the common beginning of the keys under
  // which the detail screen stores its results. Changing the order of that key's parts would break
  // the link.
  const remove = useAction(() => multimediaService.removeTrackFromPlaylist(playlistId, trackId), {
    confirm: () =>
      dialog.confirm({
        title: t("multimedia.playlists.removeQuestion"),
        yes: t("common.delete"),
        danger: true,
      }),
    invalidates: [[...mediaKeys.playlist(userId, playlistId)]],
    onFailure: (error) => showFailure(error, "multimedia.favorites.removeFailed"),
  });
  return (
    <IconButton
      icon={Trash}
      label={t("multimedia.playlists.remove", { title: title || t("multimedia.playlists.unknownTrack") })}
      color={colors.danger}
      onPress={remove.run}
      busy={remove.isRunning}
    />
  );
}
