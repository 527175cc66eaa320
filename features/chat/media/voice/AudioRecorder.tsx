import { useIsFocused } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { formatTime } from "core/talk/formats";
import { IconButton } from "core/ui/IconButton";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useEffect, useState } from "react";
import { StyleSheet, useColorScheme, View } from "react-native";
import type { MediaSending } from "../MediaSending";
import { keepVoice } from "./recording";

type Props = Pick<MediaSending, "isRecording" | "stopRecording" | "cancelRecording">;

/** Recording bar above the messages, shown while the microphone is on. */
export function AudioRecorder({ isRecording, stopRecording, cancelRecording }: Props) {
  const isFocused = useIsFocused();

  // Ends the recording when the screen loses focus, as on an incoming call: the user can't see it any more.
  useEffect(() => {
    if (isFocused) return () => void keepVoice();
  }, [isFocused]);

  return isRecording ? <RecordingBar onSend={stopRecording} onCancel={cancelRecording} /> : null;
}

function RecordingBar({ onSend, onCancel }: { onSend: () => void; onCancel: () => void }) {
  const { t } = useTranslation();
  // Follows the system's dark mode, not the app's setting.
  const scheme = useColorScheme() === "dark" ? "dark" : "light";
  const { colors, inks, brand } = useTheme(scheme);
  const seconds = useSeconds();
  return (
    <View style={[styles.bar, { backgroundColor: grounds[scheme], borderColor: colors.border }]}>
      <IconButton icon={Trash2} label={t("chat.voice.discard")} color={red} onPress={onCancel} />
      <View accessible accessibilityLabel={t("chat.voice.recording")} style={styles.time}>
        <MovingView style={[styles.dot, motions.pulse]} />
        <Text kind="strong" style={[styles.figures, { color: inks.primary }]}>
          {formatTime(seconds)}
        </Text>
      </View>
      <IconButton
        icon={SendHorizontal}
        label={t("chat.voice.send")}
        color={brand.colors.primary}
        onPress={onSend}
      />
    </View>
  );
}

/** Returns the whole seconds since the component was mounted. */
function useSeconds(): number {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const begin = Date.now();
    const timer = setInterval(() => setSeconds(Math.max(0, Math.floor((Date.now() - begin) / 1000))), 1000);
    return () => clearInterval(timer);
  }, []);
  return seconds;
}

const red = "#FF3B30";
const grounds = { light: "#FFFFFF", dark: "#1E1E1E" };

const motions = createMotions({
  pulse: { to: { opacity: 0.25 }, duration: 700, easing: "ease-in-out", isEndless: true },
});

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    bottom: 120,
    alignSelf: "center",
    width: 280,
    height: 56,
    paddingHorizontal: 6,
    borderRadius: 28,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    boxShadow: "0 6px 20px rgba(0, 0, 0, 0.22)",
  },
  time: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: red },
  figures: { fontVariant: ["tabular-nums"] },
});
