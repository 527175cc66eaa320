/*
 * Lays out a track's title above its artist, with the favourite button at the right. The second
 * line doubles as the error display: when the player reports a failure for this very track, the
 * message replaces the artist.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { HeartButton } from "../../favorites/HeartButton";
import { useHearts } from "../../favorites/useHearts";
import { useTrackInPlayer } from "./useTrackInPlayer";

/** Title and artist of a track, with the favourite button. */
export function TrackName({ track }: { track: MediaTrack }) {
  const { t } = useTranslation();
  const { hasFailed } = useTrackInPlayer(track);
  // Undefined until the favourites have been read; the button is left out until then, as its state
  // would be unknown. It is also left out for tracks without a positive ID.
  const { data: hearts } = useHearts();
  return (
    <View style={styles.row}>
      <View style={styles.edge} />
      <View style={styles.words}>
        <Text kind="title" isTitle lines={2} align="center">
          {track.title}
        </Text>
        <Text tone={hasFailed ? "danger" : "secondary"} lines={hasFailed ? 2 : 1} align="center">
          {hasFailed ? t("multimedia.player.failed") : track.artist || t("multimedia.unknownArtist")}
        </Text>
      </View>
      <View style={styles.edge}>
        {hearts && track.ID > 0 ? (
          <HeartButton key={track.ID} track={track} isFavorite={hearts.includes(track.ID)} />
        ) : null}
      </View>
    </View>
  );
}

/**
 * Both edges have the same width, even when empty, so the title stays centred whether or not the
 * heart is shown.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  words: { flex: 1 },
  edge: { width: 44 },
});
