import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import type { LucideIcon } from "lucide-react-native";
import Play from "lucide-react-native/icons/play";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  /** Its address, empty where there is none. */
  picture: string;
  /** Stands there instead. */
  icon: LucideIcon;
  /** Marks what plays at a press, with a sign of this size. */
  playSize?: number;
  style: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
}

export function MediaPicture({ picture, icon: Icon, playSize, style, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }, style]}>
      {picture ? (
        <Image
          source={picture}
          recyclingKey={picture}
          style={StyleSheet.absoluteFill}
          transition={120}
          alt=""
        />
      ) : (
        <Icon size={28} color={colors.textSecondary} strokeWidth={1.5} />
      )}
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
    backgroundColor: "rgba(20, 12, 4, 0.55)",
  },
});
