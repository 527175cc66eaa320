import { useDarkMode } from "core/settings/SettingsProvider";
import { Screen } from "core/ui/Screen";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";

interface Props extends Omit<ComponentProps<typeof Screen>, "backdrop"> {
  /** Keeps the role's ground by day too. */
  isAlwaysDark?: boolean;
}

/** The ground of a channel's own screens: in the dark that of the person's role, by day the theme's. */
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
