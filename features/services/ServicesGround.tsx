import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Screen } from "core/ui/Screen";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";

/** In the dark, services stand on the ground of the person's role; by day there is the usual light one. */
function useServicesGround() {
  const { dark, role } = useTheme();
  const isReduced = useIsReduced();
  if (!dark) return undefined;
  if (isReduced) return <View style={[StyleSheet.absoluteFill, { backgroundColor: role.gradient[0] }]} />;
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}

/** On Android phones that aren't told to look their best: fewer pictures, flat colours. */
export const useIsReduced = (): boolean => !useVisualPolicy().enableBlur;

/** A screen whose cards let that ground shine through. */
export function ServicesScreen(props: Omit<ComponentProps<typeof Screen>, "backdrop">) {
  const { dark } = useTheme();
  const ground = useServicesGround();
  return (
    <Look value={dark ? "roleGround" : undefined}>
      <Screen backdrop={ground} {...props} />
    </Look>
  );
}
