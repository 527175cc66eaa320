/*
 * Draws the two round buttons that answer a friend request. Both call the same `run` with a
 * different word and share one `isRunning`, so during an answer both are busy and show a spinner
 * instead of their icons.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import Check from "lucide-react-native/icons/check";
import X from "lucide-react-native/icons/x";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { useAnswer } from "./useAnswer";

interface Props {
  /** Name of the sender. */
  name: string;
  /**
   * The caller runs the hook and passes its result, so that it can react to a running answer too.
   * `RequestRow` disables its link to the profile that way.
   */
  answer: ReturnType<typeof useAnswer>;
}

/** Buttons that accept or reject a friend request. */
export function AnswerButtons({ name, answer }: Props) {
  const { t } = useTranslation();
  const { run, isRunning } = answer;
  return (
    <View style={styles.buttons}>
      <RoundButton
        icon={Check}
        label={`${t("friendRequests.accept")}: ${name}`}
        color="#4CAF50"
        onPress={() => run("accept")}
        busy={isRunning}
      />
      <RoundButton
        icon={X}
        label={`${t("friendRequests.reject")}: ${name}`}
        color="#F44336"
        onPress={() => run("reject")}
        busy={isRunning}
      />
    </View>
  );
}

interface RoundButtonProps {
  icon: LucideIcon;
  label: string;
  color: string;
  onPress: () => void;
  busy: boolean;
}

/**
 * The icon is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 */
function RoundButton({ icon: Icon, label, color, onPress, busy }: RoundButtonProps) {
  return (
    <Touchable
      label={label}
      onPress={onPress}
      busy={busy}
      style={[styles.button, { backgroundColor: color }]}
    >
      {busy ? (
        <ActivityIndicator size="small" color="#FFFFFF" />
      ) : (
        <Icon size={22} color="#FFFFFF" strokeWidth={2.6} />
      )}
    </Touchable>
  );
}

/**
 * A radius of 22 is half of the 44 points of width and height, which makes the button a circle.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 8 },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
