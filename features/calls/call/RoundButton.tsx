import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

const grounds = {
  plain: "rgba(255, 255, 255, 0.2)",
  /** The microphone or the camera is off. */
  off: "#B3261E",
  accept: "#1E9E52",
  end: "#E5322D",
};

interface Props {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
  look?: keyof typeof grounds;
  size?: number;
  /** Shows the label below the button. */
  isNamed?: boolean;
}

/** A large button that stands out on any video. */
export function RoundButton({ icon: Icon, label, onPress, look = "plain", size = 56, isNamed }: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: grounds[look] };
  const button = (
    <Touchable label={label} onPress={onPress} style={[styles.button, circle]}>
      <Icon size={size * 0.43} color="#FFFFFF" style={look === "end" && styles.hungUp} />
    </Touchable>
  );
  if (!isNamed) return button;
  return (
    <View style={styles.named}>
      {button}
      <View aria-hidden>
        <Text kind="label" align="center">
          {label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center" },
  /** Turns the receiver to the "hang up" position. */
  hungUp: { transform: [{ rotate: "135deg" }] },
  named: { alignItems: "center", gap: 10, minWidth: 104 },
});
