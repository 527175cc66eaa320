import { useDarkMode } from "core/settings/SettingsProvider";
import { Screen } from "core/ui/Screen";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";

interface Props extends Omit<ComponentProps<typeof Screen>, "backdrop"> {
  /** Keeps the dark role gradient in light mode. */
  isAlwaysDark?: boolean;
}

/**
 * Screen of the channels area. Its background is the user's role gradient in dark mode, the theme's in light mode.
 */
export function ChannelScreen({ isAlwaysDark, ...props }: Props) {
  const isDark = useDarkMode() || isAlwaysDark;
  return (
    <Look value={isDark ? "roleGround" : undefined}>
      <Screen {...props} backdrop={<Ground />} />
    </Look>
  );
}

function Ground() {
  const { colors, dark, role } = useTheme();
  const shades = dark ? role.gradient : ([colors.background, colors.surface, colors.background] as const);
  return <LinearGradient colors={shades} style={StyleSheet.absoluteFill} />;
}
