import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Film from "lucide-react-native/icons/film";
import Music from "lucide-react-native/icons/music";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { formatDuration } from "./formatDuration";
import { MediaPicture } from "./MediaPicture";
import type { MediaTrack } from "./mediaRecords";

interface Props {
  /** Missing when it has left the catalogue. */
  track?: MediaTrack;
  /** Stands where others tell how long they take. */
  detail?: string;
  onPress?: () => void;
  /** Buttons at the right. */
  children?: ReactNode;
}

/** A track among others: what it is called, who made it, how long it takes. */
export function TrackRow({ track, detail, onPress, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const title = track?.title || t("multimedia.playlists.unknownTrack");
  const artist = track?.artist || t("multimedia.unknownArtist");
  const last = detail ?? (track?.duration ? formatDuration(track.duration) : "");
  return (
    <View style={[styles.row, { backgroundColor: colors.surfaceElevated, borderColor: colors.border }]}>
      <Touchable
        onPress={onPress}
        disabled={!track}
        style={[styles.main, children !== undefined && styles.besideButtons]}
      >
        <MediaPicture
          picture={track?.thumbnailUrl}
          icon={track?.mediaType === "video" ? Film : Music}
          playSize={track && 26}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text kind="label" lines={1} style={styles.title}>
            {title}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {artist}
          </Text>
          {last ? (
            <Text kind="caption" tone="secondary" style={styles.last}>
              {last}
            </Text>
          ) : null}
        </View>
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  main: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10, padding: 8 },
  // They keep their distance by themselves, and each letter of a title counts.
  besideButtons: { paddingRight: 0 },
  picture: { width: 56, height: 56, borderRadius: 12 },
  texts: { flex: 1 },
  title: { fontWeight: "700" },
  last: { fontSize: 12, lineHeight: 16, fontVariant: ["tabular-nums"] },
});
