import { column } from "core/ui/column";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, useWindowDimensions, View } from "react-native";

/** The cover of a series, of which the lower part fades into the screen. */
export function Hero({ picture }: { picture: string }) {
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  // The list keeps to the middle, and the picture reaches to the edges all the same.
  const beside = Math.max(16, (width - column.maxWidth) / 2);
  return (
    <View
      style={[
        styles.hero,
        { height: height * coverShare, marginHorizontal: -beside, backgroundColor: colors.accent },
      ]}
    >
      {picture ? (
        <Image source={picture} style={StyleSheet.absoluteFill} contentFit="cover" transition={160} alt="" />
      ) : null}
      <LinearGradient colors={[`${colors.background}00`, colors.background]} style={styles.fade} />
    </View>
  );
}

/** Of the screen's height. */
export const coverShare = 0.45;

const styles = StyleSheet.create({
  // Lists begin a little lower.
  hero: { marginTop: -8 },
  // Beyond the edge, or between two pixels a line of the cover would stay.
  fade: { position: "absolute", left: 0, right: 0, bottom: -1, height: "60%" },
});
