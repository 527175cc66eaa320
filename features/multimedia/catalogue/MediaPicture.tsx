import { shades } from "core/theme/shades";
import { FillingPicture } from "core/ui/FillingPicture";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Play from "lucide-react-native/icons/play";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  /** URL of the picture, if there is one. */
  picture?: string;
  /** Shown if there is no picture or it can't be loaded. */
  icon: LucideIcon;
  iconSize?: number;
  /** Size of the play icon; none if omitted. */
  playSize?: number;
  style: StyleProp<ViewStyle>;
  /** Rendered above the picture. */
  children?: ReactNode;
}

/** Thumbnail of a track, station, channel or series. */
export function MediaPicture({ picture, icon: Icon, iconSize = 28, playSize, style, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }, style]}>
      <Icon size={iconSize} color={colors.accent} strokeWidth={1.5} />
      {picture ? <FillingPicture address={picture} /> : null}
      {playSize ? (
        <View style={[styles.play, { width: playSize, height: playSize, borderRadius: playSize / 2 }]}>
          <Play size={playSize / 2} color="#FFFFFF" fill="#FFFFFF" />
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  play: {
    position: "absolute",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
  },
});
