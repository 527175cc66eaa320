import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import { createContext, useContext } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { inkOn, useTheme } from "./useTheme";

interface Props {
  title: string;
  onPress: () => void;
  /** Use one primary button per screen, for its main action. It has the accent colour of the user's role. */
  kind?: "primary" | "secondary" | "quiet" | "danger";
  icon?: LucideIcon;
  /** Replaces the colours of the kind. Both must be bright. */
  gradient?: readonly [string, string];
  /** Colour of a secondary button, by the meaning of its action. */
  tone?: keyof typeof tones;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const tones = { danger: "#EF4444", success: "#10B981" };

interface Look {
  ink: string;
  fill?: string;
  gradient?: readonly [string, string];
}

/** Set by `ButtonRow`, where buttons share the width. */
export const InButtonRow = createContext(false);

export function Button(props: Props) {
  const isInRow = useContext(InButtonRow);
  const { title, onPress, tone, icon: Icon, busy, disabled, testID, style } = props;
  // Dimmed text on a dimmed accent would be unreadable, so a disabled primary button looks like a secondary one.
  const isPlain = disabled && (props.kind ?? "primary") === "primary";
  const kind = isPlain ? "secondary" : (props.kind ?? "primary");
  const { colors, inks, brand, role } = useTheme();
  const looks: Record<NonNullable<Props["kind"]>, Look> = {
    primary: { ink: inkOn(role.accentStrong), gradient: [role.accent, role.accentStrong] },
    secondary: tone
      ? { ink: inks[tone], fill: `${tones[tone]}1F` }
      : { ink: colors.textPrimary, fill: colors.surface },
    quiet: { ink: colors.textPrimary },
    // White text on the theme's red has too little contrast in dark mode.
    danger: { ink: "#FFFFFF", fill: "#DC2626" },
  };
  const { ink, fill } = looks[kind];
  const gradient = isPlain ? undefined : (props.gradient ?? looks[kind].gradient);
  return (
    <Touchable
      testID={testID}
      label={title}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      style={[
        styles.button,
        isInRow && styles.inRow,
        gradient && brand.shadows.soft,
        {
          backgroundColor: fill,
          borderColor: tone ? tones[tone] : colors.border,
          borderWidth: kind === "secondary" ? 1 : 0,
        },
        style,
      ]}
    >
      {gradient && (
        <LinearGradient
          colors={gradient}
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
  inRow: { flex: 1, paddingHorizontal: 12 },
  // Otherwise browsers draw it above the icon.
  fill: { borderRadius: 16, zIndex: -1 },
  title: { flexShrink: 1 },
});
