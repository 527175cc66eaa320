/*
 * Draws the play button between two step buttons for one track. What they do depends on whether
 * that track is the one in the player: if so, play resumes it and the steps seek within it; if
 * not, play starts it and the steps are disabled. State flows in through `useTrackInPlayer`, and
 * commands go out to `audioPlayerService`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import { StyleSheet, View } from "react-native";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { audioPlayerService } from "../audioPlayerService";
import { playbackProgress } from "../nowPlaying";
import { PlayButton } from "../PlayButton";
import { useTrackInPlayer } from "./useTrackInPlayer";

/** In seconds, like in the system's media controls. */
const step = 10;

/** Play button with steps back and forward. The player has no queue, so there is no next track. */
export function Transport({ track }: { track: MediaTrack }) {
  // For a track that isn't in the player the state is "stopped", even while another one plays.
  const { isThere, state } = useTrackInPlayer(track);
  const play = () => (isThere ? audioPlayerService.resume() : audioPlayerService.playTrack(track));
  return (
    <View style={styles.row}>
      <StepButton by={-step} disabled={!isThere} />
      <PlayButton state={state} size={72} filled onPlay={play} onPause={audioPlayerService.pause} />
      <StepButton by={step} disabled={!isThere} />
    </View>
  );
}

/**
 * The sign of `by` selects the direction, icon and label, while the number shown is always the
 * positive `step`.
 */
function StepButton({ by, disabled }: { by: number; disabled: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const Icon = by < 0 ? RotateCcw : RotateCw;
  const move = () => {
    // Read at the moment of the press instead of subscribed to, so progress reports don't render
    // the button again. The target is kept within the track: 4 seconds minus 10 gives -6, which
    // becomes 0.
    const { position, duration } = playbackProgress.get() ?? { position: 0, duration: 0 };
    // A duration of 0 means unknown.
    void audioPlayerService.seekTo(Math.max(0, Math.min(position + by, duration || Infinity)));
  };
  return (
    <Touchable
      label={t(by < 0 ? "multimedia.player.stepBack" : "multimedia.player.stepForward", { count: step })}
      onPress={move}
      disabled={disabled}
      style={styles.step}
    >
      <Icon size={40} color={colors.textPrimary} strokeWidth={1.4} />
      <Text kind="caption" style={styles.seconds}>
        {step}
      </Text>
    </Touchable>
  );
}

/**
 * `seconds` is taken out of the flow, so the centring of `step` places the number in the middle of
 * the round arrow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 32 },
  step: { width: 56, height: 56, alignItems: "center", justifyContent: "center" },
  seconds: { position: "absolute", fontSize: 12, fontWeight: "700" },
});
