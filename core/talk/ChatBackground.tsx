/*
 * Draws one of four grounds, chosen by `kind`, as a layer that fills its parent. Only the theme's
 * ground follows the theme; the others bring their own picture or colors.
 */
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";

/** Background of a conversation. */
export type Ground =
  | { kind: "picture"; address: string }
  | { kind: "gradient"; colors: [string, string, ...string[]] }
  | { kind: "color"; color: string }
  /** The theme's default background. */
  | { kind: "theme" };

/** Full-screen background of a conversation. */
export function ChatBackground({ ground }: { ground: Ground }) {
  // Read before the `switch`, though only one case needs it: a hook must run on each render,
  // whatever the kind.
  const { colors } = useTheme();
  switch (ground.kind) {
    case "picture":
      return (
        <>
          <Image
            source={ground.address}
            cachePolicy="memory-disk"
            contentFit="cover"
            transition={600}
            alt=""
            style={StyleSheet.absoluteFill}
          />
          <View style={[StyleSheet.absoluteFill, styles.veil]} />
        </>
      );
    // Runs diagonally, from the top left corner to the bottom right.
    case "gradient":
      return (
        <LinearGradient colors={ground.colors} start={[0, 0]} end={[1, 1]} style={StyleSheet.absoluteFill} />
      );
    case "color":
      return <View style={[StyleSheet.absoluteFill, { backgroundColor: ground.color }]} />;
    case "theme":
      return <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />;
  }
}

/**
 * Laid over pictures only, and lets 62 percent of the picture through.
 */
const styles = StyleSheet.create({ veil: { backgroundColor: "rgba(7,12,23,0.38)" } });
