/*
 * Lays out one track as a pressable area with picture, title, artist and an optional last line.
 * Buttons passed as children are siblings of that area, not part of it, so pressing one is not a
 * press on the row. A missing track still gives a complete row with substitute texts. Its main
 * area is then disabled, while the buttons stay usable, for example to remove the entry from a
 * playlist.
 */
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
  /** Undefined if the track has been removed from the catalogue. */
  track?: MediaTrack;
  /** Shown in place of the duration. */
  detail?: string;
  /**
   * Has no effect while `track` is undefined, because the pressable area is disabled then.
   */
  onPress?: () => void;
  /** Buttons on the right. */
  children?: ReactNode;
}

/** Row of a track list with title, artist and duration. */
export function TrackRow({ track, detail, onPress, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // `||` rather than `??`, so that an empty title or artist is replaced too, not only a missing
  // track.
  const title = track?.title || t("multimedia.playlists.unknownTrack");
  const artist = track?.artist || t("multimedia.unknownArtist");
  // `detail` wins even when it is empty, which hides the line altogether. Without it, a duration
  // of 59 shows "0:59", while 0 means unknown and gives no line instead of "0:00".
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
  // The buttons have their own padding, and titles need the space.
  besideButtons: { paddingRight: 0 },
  picture: { width: 56, height: 56, borderRadius: 12 },
  texts: { flex: 1 },
  title: { fontWeight: "700" },
  last: { fontSize: 12, lineHeight: 16, fontVariant: ["tabular-nums"] },
});
