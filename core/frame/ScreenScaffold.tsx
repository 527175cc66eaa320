import { useSetting } from "core/settings/useSetting";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { resolveAuraEffectConfig } from "./auraEffects";
import { ScreenAuraBackground, type ScreenVariant } from "./ScreenAuraBackground";

interface Props {
  variant?: ScreenVariant;
  enableAura?: boolean;
  transparentBackground?: boolean;
  /** Laid over the glass at the top. */
  headerStyle?: StyleProp<ViewStyle>;
  /** Laid over the glass at the bottom. */
  footerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The ground of a screen: its colour, and in the "saffron" style a soft aura with glass at the top and bottom. */
export function ScreenScaffold({
  variant = "default",
  enableAura = true,
  transparentBackground = false,
  headerStyle,
  footerStyle,
  contentStyle,
  children,
}: Props) {
  const performanceMode = useSetting("performanceMode");
  const runtimePerformanceState = useSetting("runtimePerformanceState");
  const screenVisualStyle = useSetting("screenVisualStyle");
  const { mode, colors } = useTheme().brand;
  const isSaffron = screenVisualStyle === "saffron";
  const background = transparentBackground ? "transparent" : colors.background;
  const border = { borderColor: colors.glassBorder };
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      {isSaffron && enableAura ? (
        <ScreenAuraBackground
          mode={mode}
          variant={variant}
          {...resolveAuraEffectConfig(performanceMode, runtimePerformanceState)}
        />
      ) : null}
      {isSaffron ? (
        <>
          <View style={[styles.header, { backgroundColor: colors.topBar }, border, headerStyle]} />
          <View style={[styles.footer, { backgroundColor: colors.glass }, border, footerStyle]} />
        </>
      ) : null}
      <View style={[styles.fill, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: 104,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  footer: {
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    height: 88,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
