/*
 * Draws a bordered, tinted panel behind its children, with a blur layer if the visual policy
 * enables it. The ground decides between the dark and the light colours, and the platform between
 * `opaque` and `clear`. Platform and policy are evaluated separately, so the tint doesn't tell
 * whether there is a blur. The caller's `style` comes last and can override the panel's own look.
 */
import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { Blur } from "core/ui/Blur";
import { MaxFontScale } from "core/ui/Text";
import type { ReactNode } from "react";
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useGround } from "../home/background/ground";

interface Props {
  /**
   * Applied to the panel and again to the blur layer, which clips itself. A radius passed in
   * `style` would reach the panel but not the blur.
   */
  borderRadius: number;
  /** Blur radius for the background. */
  blur?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Frosted glass for controls that float above the tiles. Almost opaque on Android. */
export function Glass({ borderRadius, blur = 12, style, children }: Props) {
  const policy = useVisualPolicy();
  const { isDark } = useGround();
  // On a dark ground, Android gets `dark.opaque` and iOS `dark.clear`. The opaque looks have no
  // `boxShadow`, so they show neither bevel nor glow.
  const look = (isDark ? dark : light)[Platform.OS === "android" ? "opaque" : "clear"];
  return (
    <View style={[{ borderRadius }, look, styles.glass, style]}>
      {policy.enableBlur ? (
        <View style={[StyleSheet.absoluteFill, styles.blur, { borderRadius }]}>
          <Blur amount={getBlurAmountForPolicy(policy, blur)} mode={isDark ? "dark" : "light"} />
        </View>
      ) : null}
      <MaxFontScale value={1.2}>{children}</MaxFontScale>
    </View>
  );
}

/** Bevel at the upper edge, and an inner glow on all sides. */
const bevel = (edge: string, light: string) => `inset 0px 1px 0px ${edge}, inset 0px 0px 14px ${light}`;

const light = {
  clear: {
    backgroundColor: "rgba(255,253,248,0.42)",
    borderColor: "rgba(255,255,255,0.7)",
    boxShadow: `${bevel("rgba(255,255,255,0.9)", "rgba(255,255,255,0.45)")}, 0px 8px 24px rgba(120,80,20,0.16)`,
  },
  opaque: { backgroundColor: "#FFFDF8", borderColor: "rgba(42,36,26,0.1)" },
} satisfies Record<string, ViewStyle>;
const dark = {
  clear: {
    backgroundColor: "rgba(30,22,14,0.42)",
    borderColor: "rgba(255,255,255,0.16)",
    boxShadow: `${bevel("rgba(255,255,255,0.22)", "rgba(255,255,255,0.08)")}, 0px 8px 24px rgba(0,0,0,0.3)`,
  },
  opaque: { backgroundColor: "#171310", borderColor: "rgba(255,255,255,0.12)" },
} satisfies Record<string, ViewStyle>;

/**
 * Clipping is set on the blur layer and not on the panel, so the blur gets round corners while
 * children may still extend beyond the edge.
 */
const styles = StyleSheet.create({
  glass: { borderWidth: 1 },
  blur: { overflow: "hidden", pointerEvents: "none" },
});
