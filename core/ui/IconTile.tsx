/*
 * Draws a square or round tile whose corners and icon scale with `size`. Children replace the
 * icon, but null or undefined brings it back, which `Emblem` relies on when it has no picture.
 */
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { type Tone, useTheme } from "./useTheme";

interface Props {
  icon: LucideIcon;
  size?: number;
  tone?: Tone;
  isRound?: boolean;
  /** Replaces the icon. */
  children?: ReactNode;
}

/** Icon with a tinted background, next to a text. */
export function IconTile({ icon: Icon, size = 40, tone = "accent", isRound, children }: Props) {
  const { colors, inks } = useTheme();
  // A size of 40 gives a radius of 14, or 20 if round, which is a full circle.
  const shape = { width: size, height: size, borderRadius: size * (isRound ? 0.5 : 0.35) };
  return (
    <View style={[styles.tile, shape, { backgroundColor: colors.accentSoft }]}>
      {children ?? <Icon size={size / 2} color={inks[tone]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
