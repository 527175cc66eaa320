import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { inkOnBright, useTheme } from "./useTheme";

interface Props {
  title: string;
  onPress: () => void;
  /** One primary button a screen: the thing people came for. */
  kind?: "primary" | "secondary" | "quiet" | "danger";
  icon?: LucideIcon;
  /** Shows that the work is running, and takes no further presses. */
  busy?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Button({ title, onPress, kind = "primary", icon: Icon, busy, disabled, style }: Props) {
  const { colors, brand } = useTheme();
  const ink = {
    primary: inkOnBright,
    secondary: colors.textPrimary,
    quiet: colors.textPrimary,
    danger: "#FFFFFF",
  }[kind];
  const fill = { primary: undefined, secondary: colors.surface, quiet: undefined, danger: colors.danger }[
    kind
  ];
  return (
    <Touchable
      label={title}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      style={[
        styles.button,
        kind === "primary" && brand.shadows.soft,
        { backgroundColor: fill, borderColor: colors.border, borderWidth: kind === "secondary" ? 1 : 0 },
        style,
      ]}
    >
      {kind === "primary" && (
        <LinearGradient
          colors={[brand.colors.gradientStart, brand.colors.gradientEnd]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[StyleSheet.absoluteFill, styles.fill]}
        />
      )}
      {busy ? <ActivityIndicator color={ink} /> : Icon && <Icon size={20} color={ink} />}
      <Text kind="strong" lines={2} align="center" style={[styles.title, { color: ink }]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 16,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
  },
  fill: { borderRadius: 16 },
  title: { flexShrink: 1 },
});
