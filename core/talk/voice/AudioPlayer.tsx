import { useTranslation } from "core/language/useTranslation";
import { Slider } from "core/ui/Slider";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import Pause from "lucide-react-native/icons/pause";
import Play from "lucide-react-native/icons/play";
import { useEffect, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { formatTime } from "../formats";
import { type Playing, VoicePlayer } from "./VoicePlayer";

interface Props {
  url: string;
  /** In seconds, if known. */
  duration?: number;
  /** Whether it has a dark background. */
  isDarkMode: boolean;
  /** Replaces the error dialog. */
  onError?: () => void;
}

const tellFailure = () => showFailure(undefined, "chat.openFileFailed");

const atRest: Playing = { isPlaying: false, position: 0, duration: 0 };

/** Player for a voice message. Only one sound plays at a time in the whole app. */
export function AudioPlayer({ url, duration = 0, isDarkMode, onError = tellFailure }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [playing, setPlaying] = useState(atRest);
  const [player] = useState(
    () => new VoicePlayer(url, (change) => setPlaying((last) => ({ ...last, ...change })), onError),
  );
  useEffect(() => () => player.stop(), [player]);

  const { isPlaying, position } = playing;
  const announced = duration * 1000;
  // Audio files are often slightly longer than announced, which would make the total time jump.
  const isOff = playing.duration > 0 && Math.abs(playing.duration - announced) > 1000;
  const total = isOff ? playing.duration : announced;
  const { accent, ink, text } = isDarkMode ? dark : light;
  const Icon = isPlaying ? Pause : Play;

  return (
    <View style={[styles.player, { width: Math.min(width * 0.62, 280) }]}>
      <Touchable
        label={isPlaying ? t("chat.voice.pause") : t("chat.voice.play")}
        onPress={() => (isPlaying ? player.pause() : player.play())}
        style={[styles.button, { backgroundColor: accent }]}
      >
        <Icon size={20} color={ink} fill={ink} />
      </Touchable>
      <View style={styles.track}>
        <Slider
          label={t("chat.voice.position")}
          value={total > 0 ? position / total : 0}
          valueText={formatTime(position / 1000)}
          color={accent}
          disabled={!url || total === 0}
          onChange={(share) => player.seek(Math.floor(share * total))}
        />
        <View style={styles.times}>
          <Text kind="caption" style={[styles.time, { color: text }]}>
            {formatTime(position / 1000)}
          </Text>
          <Text kind="caption" style={[styles.time, { color: text }]}>
            {formatTime(total / 1000)}
          </Text>
        </View>
      </View>
    </View>
  );
}

const light = { accent: "#D97706", ink: "#FFFFFF", text: "#57534E" };
const dark = { accent: "#FBBF24", ink: inkOnBright, text: "rgba(248, 250, 252, 0.78)" };

const styles = StyleSheet.create({
  player: { flexDirection: "row", alignItems: "center", gap: 10 },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
  track: { flex: 1 },
  times: { flexDirection: "row", justifyContent: "space-between" },
  time: { fontSize: 12, lineHeight: 15, fontVariant: ["tabular-nums"] },
});
