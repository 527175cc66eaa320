/*
 * Paints a coloured strip as wide as the window: three full-size gradients, then two waves, then a
 * slight darkening in dark mode, and last a blend into the page's background. The order matters,
 * since each layer covers the ones before it. Colours and opacities follow the dark mode setting,
 * and the shapes are recomputed when the window's width changes.
 */
import { useDarkMode } from "core/settings/SettingsProvider";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient as Blend } from "expo-linear-gradient";
import type { ReactElement } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { LinearGradient, Path, RadialGradient, Rect, Stop, Svg } from "react-native-svg";

/**
 * The waves' vertical positions are absolute and chosen for this height, so a change here needs
 * new ones there.
 */
const height = 320;
const [orange, magenta, purple, rose] = ["#EA580C", "#D946EF", "#9333EA", "#F43F5E"];

/** Decorative background at the top of the feed. */
export function VideoCirclesHeaderArt() {
  const isDark = useDarkMode();
  // Must be a six-digit hex colour, because the blend below appends `00` to get its transparent
  // variant.
  const { background } = useTheme().brand.colors;
  const { width } = useWindowDimensions();
  // The dark value comes first: `pick(0.6, 0.3)` is 0.3 in light mode.
  const pick = (dark: number, light: number) => (isDark ? dark : light);
  // Draws a curve from the left edge to the right one and closes it along the bottom, so the area
  // below the curve is filled. With a width of 400, the first wave becomes `M0 128 C80 192 200 96
  // 400 224 V320 H0 Z`.
  const wave = (from: number, [x1, y1]: Point, [x2, y2]: Point, to: number) =>
    `M0 ${from} C${x1 * width} ${y1} ${x2 * width} ${y2} ${width} ${to} V${height} H0 Z`;
  return (
    <View style={styles.art}>
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
        <LinearGradient id="circles-ground" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={isDark ? "#1a0d00" : "#fff1f2"} stopOpacity={pick(0.9, 1)} />
          <Stop offset="1" stopColor={isDark ? "#150821" : "#fdf4ff"} stopOpacity={pick(0.95, 1)} />
        </LinearGradient>
        <RadialGradient id="circles-sun" cx="0.85" cy="0.15" r="0.7">
          <Stop offset="0" stopColor={orange} stopOpacity={pick(0.6, 0.3)} />
          <Stop offset="0.5" stopColor={magenta} stopOpacity={pick(0.2, 0.1)} />
          <Stop offset="1" stopColor={magenta} stopOpacity="0" />
        </RadialGradient>
        <RadialGradient id="circles-dusk" cx="0.1" cy="0.9" r="0.8">
          <Stop offset="0" stopColor={purple} stopOpacity={pick(0.4, 0.2)} />
          <Stop offset="0.6" stopColor={orange} stopOpacity={pick(0.1, 0.05)} />
          <Stop offset="1" stopColor={orange} stopOpacity="0" />
        </RadialGradient>
        <Fade id="circles-wave-1">
          <Stop offset="0" stopColor={orange} stopOpacity={pick(0.4, 0.2)} />
          <Stop offset="0.5" stopColor={rose} stopOpacity={pick(0.25, 0.1)} />
          <Stop offset="1" stopColor={purple} stopOpacity="0" />
        </Fade>
        <Fade id="circles-wave-2">
          <Stop offset="0" stopColor={purple} stopOpacity={pick(0.3, 0.15)} />
          <Stop offset="0.5" stopColor={magenta} stopOpacity={pick(0.15, 0.05)} />
          <Stop offset="1" stopColor={orange} stopOpacity="0" />
        </Fade>
        {["ground", "sun", "dusk"].map((layer) => (
          <Rect key={layer} width={width} height={height} fill={`url(#circles-${layer})`} />
        ))}
        <Path d={wave(128, [0.2, 192], [0.5, 96], 224)} fill="url(#circles-wave-1)" />
        <Path d={wave(176, [0.3, 240], [0.7, 160], 272)} fill="url(#circles-wave-2)" />
      </Svg>
      {isDark ? <View style={[StyleSheet.absoluteFill, styles.night]} /> : null}
      <Blend colors={[`${background}00`, background]} style={styles.end} />
    </View>
  );
}

/**
 * x is a fraction of the width, but y is an absolute distance from the top.
 */
type Point = [x: number, y: number];

/**
 * Runs from left to right, unlike the diagonal ground. The `id` has to match the `url(#…)` of the
 * path that it fills.
 */
const Fade = ({ id, children }: { id: string; children: ReactElement[] }) => (
  <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({
  art: { height, overflow: "hidden" },
  night: { backgroundColor: "rgba(0, 0, 0, 0.1)" },
  // Fades into the background, because the feed scrolls over the edge.
  end: { position: "absolute", left: 0, right: 0, bottom: 0, height: 120 },
});
