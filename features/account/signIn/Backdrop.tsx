/*
 * Paints a diagonal gradient and, above it, two round glows in the brand colours. The glows share
 * one endless motion and differ only in colour and position.
 */
import { createMotions, MovingView } from "core/ui/motion";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Circle, RadialGradient, Stop, Svg } from "react-native-svg";

/** Background of the log-in: a warm gradient with two pulsing glows. */
export function Backdrop() {
  const { colors } = useTheme().brand;
  return (
    <>
      <LinearGradient
        colors={["#FFFDF8", "#FBF1DE", "#F9E3C2"]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <Glow color={colors.primary} style={styles.dawn} />
      <Glow color={colors.secondary} style={styles.sun} />
    </>
  );
}

function Glow({ color, style }: { color: string; style: StyleProp<ViewStyle> }) {
  // The circle refers to its gradient by id, so glows of different colours need different ids. The
  // leading # is cut off: "#FFAA00" becomes `glow-FFAA00`.
  const id = `glow-${color.slice(1)}`;
  return (
    <MovingView style={[styles.glow, style, motions.breathe]}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100">
        <RadialGradient id={id}>
          <Stop offset="0" stopColor={color} stopOpacity="0.9" />
          <Stop offset="0.5" stopColor={color} stopOpacity="0.32" />
          <Stop offset="1" stopColor={color} stopOpacity="0" />
        </RadialGradient>
        <Circle cx="50" cy="50" r="50" fill={`url(#${id})`} />
      </Svg>
    </MovingView>
  );
}

/**
 * Scaling by 1.2 takes a glow from 440 to 528 across while it becomes brighter.
 */
const motions = createMotions({
  breathe: {
    from: { opacity: 0.3, transform: [{ scale: 1 }] },
    to: { opacity: 0.6, transform: [{ scale: 1.2 }] },
    duration: 3000,
    easing: "ease-in-out",
    isEndless: true,
  },
});

/**
 * Negative offsets push the glows partly out of view: the centre of `dawn` lies 30 from the left
 * (220 - 190) and 60 from the top.
 */
const styles = StyleSheet.create({
  glow: { position: "absolute", width: 440, height: 440 },
  dawn: { top: -160, left: -190 },
  sun: { bottom: -150, right: -180 },
});
