import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Screen } from "core/ui/Screen";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";

/** The user's role gradient in dark mode, the theme's plain background in light mode. */
function useServicesBackground() {
  const { dark, role } = useTheme();
  const isReduced = useIsReduced();
  if (!dark) return undefined;
  if (isReduced) return <View style={[StyleSheet.absoluteFill, { backgroundColor: role.gradient[0] }]} />;
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}

/** True on Android unless visual effects are turned on: fewer pictures, flat colours. */
export const useIsReduced = (): boolean => !useVisualPolicy().enableBlur;

/** Screen of the services area with its own background. */
export function ServicesScreen(props: Omit<ComponentProps<typeof Screen>, "backdrop">) {
  const { dark } = useTheme();
  const ground = useServicesBackground();
  return (
    <Look value={dark ? "roleGround" : undefined}>
      <Screen backdrop={ground} {...props} />
    </Look>
  );
}
