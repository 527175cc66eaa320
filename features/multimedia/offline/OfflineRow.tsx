/*
 * Shows one downloaded track or video, plays it in the matching player and deletes it after a
 * confirmation. Deleting invalidates the list's query, which then drops the row.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import Trash from "lucide-react-native/icons/trash-2";
import { TrackRow } from "../catalogue/TrackRow";
import { multimediaOfflineService, type OfflineTrack } from "./multimediaOfflineService";
import { offlineTracksQuery, toPlayable } from "./offlineTracks";

export function OfflineRow({ track }: { track: OfflineTrack }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const { title, artist, mediaType, localPath } = track;
  const remove = useAction(() => multimediaOfflineService.removeOfflineTrack(localPath), {
    confirm: () =>
      dialog.confirm({
        title: t("multimedia.offline.delete"),
        message: title,
        yes: t("common.delete"),
        danger: true,
      }),
    invalidates: [offlineTracksQuery.queryKey],
  });
  // Whatever isn't audio counts as video, both here and in `play`, so the label and the player
  // agree.
  const kind = t(mediaType === "audio" ? "multimedia.offline.audio" : "multimedia.offline.video");
  // Rows and players expect catalogue records, so the stored entry is converted once and used for
  // both.
  const playable = toPlayable(track);
  const play = () =>
    mediaType === "audio"
      ? open("AudioPlayer", { track: playable })
      : open("VideoPlayer", { video: playable });
  // The placeholder also replaces an empty artist. It's set on a copy for display, so the player
  // receives the record without it.
  return (
    <TrackRow track={{ ...playable, artist: artist || t("common.unknown") }} detail={kind} onPress={play}>
      <IconButton
        icon={Trash}
        label={t("common.delete")}
        color={inks.danger}
        onPress={remove.run}
        busy={remove.isRunning}
      />
    </TrackRow>
  );
}
