/*
 * Renders the composer's round send button and its microphone button. Neither holds state: the
 * parent passes flags, which choose icon and label, and gets the presses back through callbacks.
 * The send button has one `onPress` for sending and stopping, so the parent has to tell by its own
 * state which is meant.
 */
import { useTranslation } from "core/language/useTranslation";
import { Pressable } from "core/ui/Pressable";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Mic from "lucide-react-native/icons/mic";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";

interface Props {
  /** Whether a press stops a running request. */
  canStop: boolean;
  /**
   * Shows a spinner instead of the icon, even while `canStop` is true. Presses are still reported
   * meanwhile.
   */
  isUploading: boolean;
  onPress: () => void;
  /**
   * Called once a press has lasted 350 ms; a shorter one ends in `onPress`.
   */
  onLongPress: () => void;
}

export function SendButton({ canStop, isUploading, onPress, onLongPress }: Props) {
  const { t } = useTranslation();
  const { accent } = useTheme().colors;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(canStop ? "chat.stopRequest" : "contacts.sendMessage")}
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={350}
      style={({ pressed }) => [styles.button, { backgroundColor: accent }, pressed && styles.pressed]}
    >
      {isUploading ? (
        <ActivityIndicator size="small" color="#FFFFFF" />
      ) : canStop ? (
        <View style={styles.stop} />
      ) : (
        <SendHorizontal size={20} color="#FFFFFF" />
      )}
    </Pressable>
  );
}

/**
 * Starting and finishing a recording share `onPress`. Only the label and the icon's colour tell
 * the two states apart.
 */
export function MicrophoneButton({ isRecording, onPress }: { isRecording: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const { ink } = useChatLook().glass;
  return (
    <Touchable
      label={t(isRecording ? "chat.voice.send" : "chat.voice.record")}
      onPress={onPress}
      style={styles.button}
    >
      <Mic size={22} color={isRecording ? "#F87171" : ink} />
    </Touchable>
  );
}

/**
 * A radius of 22 is half of 44 and makes the send button a circle.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
  pressed: { opacity: 0.72 },
  stop: { width: 14, height: 14, borderRadius: 3, backgroundColor: "#FFFFFF" },
});
