import { useSetting } from "core/settings/useSetting";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { resolveAuraEffectConfig } from "./auraEffects";
import { ScreenAuraBackground, type ScreenVariant } from "./ScreenAuraBackground";

interface Props {
  variant?: ScreenVariant;
  enableAura: boolean;
  transparentBackground?: boolean;
  /** Height of the translucent bar behind the screen's header. Omitted for screens without a header. */
  barHeight?: number;
  children: ReactNode;
}

/** Background of a screen: its colour, and in the "saffron" style a gradient with a translucent bar at the top. */
export function ScreenScaffold({
  variant = "default",
  enableAura,
  transparentBackground,
  barHeight,
  children,
}: Props) {
  const performanceMode = useSetting("performanceMode");
  const runtimePerformanceState = useSetting("runtimePerformanceState");
  const screenVisualStyle = useSetting("screenVisualStyle");
  const { mode, colors } = useTheme().brand;
  const isSaffron = screenVisualStyle === "saffron";
  const background = transparentBackground ? "transparent" : colors.background;
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      {isSaffron && enableAura ? (
        <ScreenAuraBackground
          mode={mode}
          variant={variant}
          {...resolveAuraEffectConfig(performanceMode, runtimePerformanceState)}
        />
      ) : null}
      {isSaffron && barHeight ? (
        <View
          style={[
            styles.bar,
            { height: barHeight, backgroundColor: colors.topBar, borderColor: colors.glassBorder },
          ]}
        />
      ) : null}
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { position: "absolute", top: 0, left: 0, right: 0, borderBottomWidth: StyleSheet.hairlineWidth },
});
