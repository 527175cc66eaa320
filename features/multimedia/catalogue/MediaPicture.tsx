import { shades } from "core/theme/shades";
import { FillingPicture } from "core/ui/FillingPicture";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Play from "lucide-react-native/icons/play";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  /** Its address, if there is one. */
  picture?: string;
  /** Stands there without a picture, or without a line to load it. */
  icon: LucideIcon;
  iconSize?: number;
  /** Marks what plays at a press, with a sign of this size. */
  playSize?: number;
  style: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The picture of something to hear or to watch. */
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
