/*
 * Shows a track's position and length and lets the user seek. The playback progress is shared by
 * all sounds, so it counts only if this track is the one in the player. Dragging changes just the
 * displayed time, and the player is told once, at the end.
 */
import { useTranslation } from "core/language/useTranslation";
import { Slider } from "core/ui/Slider";
import { Text } from "core/ui/Text";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { formatDuration } from "../../catalogue/formatDuration";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { audioPlayerService } from "../audioPlayerService";
import { usePlaybackProgress } from "../nowPlaying";
import { useTrackInPlayer } from "./useTrackInPlayer";

/** Slider for the track's position. Shows the new time while dragging. */
export function Position({ track }: { track: MediaTrack }) {
  const { t } = useTranslation();
  const { isThere } = useTrackInPlayer(track);
  const progress = usePlaybackProgress();
  // Share of the duration under the finger, or undefined when nobody is dragging.
  const [chosen, setChosen] = useState<number>();
  // For a track that isn't in the player both are 0, which also disables the slider, so it can't
  // seek in another sound.
  const { position, duration } = isThere ? progress : { position: 0, duration: 0 };
  // While dragging to 0.25 of a 240-second track, this shows the time for 60 seconds.
  const shown = formatDuration(chosen === undefined ? position : chosen * duration);
  const length = formatDuration(duration);
  return (
    <View>
      <Slider
        label={t("multimedia.player.position")}
        value={duration > 0 ? position / duration : 0}
        valueText={`${shown} / ${length}`}
        disabled={duration === 0}
        onSlide={setChosen}
        onChange={(share) => {
          // Gives the display back to the real position. Without it, the time would stay at the
          // chosen place while the sound plays on.
          setChosen(undefined);
          void audioPlayerService.seekTo(share * duration);
        }}
      />
      <View style={styles.times}>
        <Text kind="caption" tone="secondary" style={styles.time}>
          {shown}
        </Text>
        <Text kind="caption" tone="secondary" style={styles.time}>
          {length}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  times: { flexDirection: "row", justifyContent: "space-between" },
  time: { fontVariant: ["tabular-nums"] },
});
