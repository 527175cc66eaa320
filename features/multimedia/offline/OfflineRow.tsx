import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Film from "lucide-react-native/icons/film";
import Music from "lucide-react-native/icons/music";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import { MediaPicture } from "../catalogue/MediaPicture";
import { multimediaOfflineService, type OfflineTrack } from "./multimediaOfflineService";
import { offlineTracksQuery, toPlayable } from "./offlineTracks";

export function OfflineRow({ track }: { track: OfflineTrack }) {
  const { t } = useTranslation();
  const { colors, inks, radius } = useTheme();
  const { title, artist, mediaType, thumbnailUrl, localPath } = track;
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
  const kind = t(mediaType === "audio" ? "multimedia.offline.audio" : "multimedia.offline.video");
  const detail = `${artist || t("common.unknown")} • ${kind}`;
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: colors.surfaceElevated, borderColor: colors.border, borderRadius: radius.lg },
      ]}
    >
      <Touchable label={`${title}, ${detail}`} onPress={() => play(track)} style={styles.item}>
        <MediaPicture
          picture={thumbnailUrl}
          icon={mediaType === "audio" ? Music : Film}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text kind="strong" lines={1}>
            {title}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {detail}
          </Text>
        </View>
      </Touchable>
      <IconButton
        icon={Trash}
        label={t("common.delete")}
        color={inks.danger}
        onPress={remove.run}
        busy={remove.isRunning}
      />
    </View>
  );
}

function play(track: OfflineTrack) {
  const playable = toPlayable(track);
  if (track.mediaType === "audio") open("AudioPlayer", { track: playable });
  else open("VideoPlayer", { video: playable });
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingRight: 8, borderWidth: StyleSheet.hairlineWidth },
  item: { flex: 1, padding: 10, flexDirection: "row", alignItems: "center", gap: 14 },
  picture: { width: 60, height: 60, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
});
