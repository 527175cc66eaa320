/*
 * Draws a video circle's thumbnail as a disc, or a camera icon if there is no address to load.
 */
import { getMediaUrl } from "core/api/media";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";

export function CirclePicture({ url, size }: { url: string; size: number }) {
  const { colors } = useTheme();
  const source = getMediaUrl(url);
  // Half the size as radius makes the square a disc: size 58 gives radius 29 and an icon of 23.2.
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[round, styles.disc, { backgroundColor: colors.accentSoft }]}>
      {source ? (
        <Image source={source} style={StyleSheet.absoluteFill} transition={120} alt="" />
      ) : (
        <Video size={size * 0.4} color={colors.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
