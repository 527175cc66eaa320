/*
 * Draws the top of a details page: a picture, or a large icon on a theme colour, with the badge,
 * title and further content at the bottom. Over a picture, one gradient darkens the top and bottom
 * of the whole cover and a second lies directly behind the words, because the title is white in
 * any theme. CoverLine gives a line of icon and text in the same white.
 */
import { getMediaUrl } from "core/api/media";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** How far the first card overlaps the cover. */
export const coverOverlap = 30;

/** Darkens the cover behind the title, for enough contrast on bright pictures. */
const behindWords = ["rgba(0,0,0,0)", "rgba(0,0,0,0.45)", "rgba(0,0,0,0.45)"] as const;

interface Props {
  /**
   * An empty string means that there is no picture. Both gradients are then left out along with
   * it.
   */
  picture: string;
  /** Replaces a missing picture. */
  icon: LucideIcon;
  badge?: ReactNode;
  title: string;
  /**
   * Set this when a card is pulled up over the lower edge. The words then get a bottom padding of
   * 46 instead of 16, which keeps them clear of the overlap.
   */
  isOverlapped?: boolean;
  /** Shown below the title. */
  children?: ReactNode;
}

/** Cover of a trip or a stay, with its title over the picture. */
export function Cover({ picture, icon: Sign, badge, title, isOverlapped, children }: Props) {
  const { role } = useTheme();
  return (
    <View style={[styles.cover, { backgroundColor: role.gradient[1] }]}>
      {picture ? (
        <>
          <Image source={getMediaUrl(picture)} style={StyleSheet.absoluteFill} transition={160} alt="" />
          <LinearGradient
            colors={["rgba(0,0,0,0.6)", "rgba(0,0,0,0)", "rgba(0,0,0,0.8)"]}
            style={StyleSheet.absoluteFill}
          />
        </>
      ) : (
        <View style={[StyleSheet.absoluteFill, styles.sign]}>
          <Sign size={110} strokeWidth={1} color={role.accent} />
        </View>
      )}
      <View>
        {picture ? <LinearGradient colors={behindWords} style={styles.shade} /> : null}
        <View style={[styles.words, isOverlapped && styles.overlapped]}>
          {badge}
          <Text kind="display" isTitle selectable style={styles.title}>
            {title}
          </Text>
          {children}
        </View>
      </View>
    </View>
  );
}

interface LineProps {
  icon: LucideIcon;
  text: string;
  /** Fill colour of the icon. */
  tint?: string;
}

/**
 * A tint both colours and fills the icon, while without one it is a white outline. The text is
 * white either way, so the line needs a dark ground.
 */
export const CoverLine = ({ icon: Icon, text, tint }: LineProps) => (
  <View style={styles.line}>
    <Icon size={17} color={tint ?? "#FFFFFF"} fill={tint ?? "none"} />
    <Text kind="strong" lines={2} style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * The height is a minimum, so a long title makes the cover grow instead of being cut off. The
 * shade starts 48 above the words and, with three evenly spaced colours, reaches its full darkness
 * halfway down, so it fades in without a hard edge.
 */
const styles = StyleSheet.create({
  cover: { minHeight: 350, paddingTop: 64, justifyContent: "flex-end" },
  sign: { alignItems: "center", paddingTop: 64, opacity: 0.7 },
  shade: { position: "absolute", top: -48, bottom: 0, left: 0, right: 0 },
  words: { padding: 16, gap: 8, ...column },
  overlapped: { paddingBottom: 16 + coverOverlap },
  title: { fontSize: 27, lineHeight: 34, color: "#FFFFFF" },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  text: { flex: 1, color: "#FFFFFF" },
});
