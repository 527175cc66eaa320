/*
 * Turns a playback state into a round button with one of two actions. Loading and buffering count
 * as being on, so a press calls `onPause` in these states, just as during playback; in the others
 * it calls `onPlay`. The label, the icon and the action all follow from the same flag and can't
 * disagree.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Pause from "lucide-react-native/icons/pause";
import Play from "lucide-react-native/icons/play";
import type { PlaybackState } from "platform/backgroundAudio.types";
import { ActivityIndicator, StyleSheet, View } from "react-native";

interface Props {
  state: PlaybackState;
  /**
   * Diameter. The icon takes 55 % of it, or 42 % if filled. The play icon is also shifted right by
   * a twentieth, which is 3 for a size of 60.
   */
  size: number;
  /** Uses the accent colour as background. */
  filled?: boolean;
  disabled?: boolean;
  onPlay: () => void;
  onPause: () => void;
}

/** Shows a spinner while the media is loading; a press then cancels the playback. */
export function PlayButton({ state, size, filled, disabled, onPlay, onPause }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const isComing = state === "loading" || state === "buffering";
  const isOn = isComing || state === "playing";
  const Icon = isOn ? Pause : Play;
  const ink = filled ? onAccent : colors.textPrimary;
  return (
    <Touchable
      label={t(isOn ? "multimedia.player.pause" : "multimedia.player.play")}
      onPress={isOn ? onPause : onPlay}
      disabled={disabled}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2 },
        filled && { backgroundColor: colors.accent },
      ]}
    >
      {isComing ? (
        <ActivityIndicator size={filled ? "large" : "small"} color={ink} />
      ) : (
        <View style={isOn ? undefined : { marginLeft: size / 20 }}>
          <Icon size={size * (filled ? 0.42 : 0.55)} color={ink} fill={ink} strokeWidth={1.5} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: "center", justifyContent: "center" } });
