import { column } from "core/ui/column";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, useWindowDimensions, View } from "react-native";

/** Cover of a series, which fades into the background at the bottom. */
export function Hero({ picture }: { picture: string }) {
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  // Negative margin, so that the cover spans the whole width although the list is centred.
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

/** Share of the screen's height. */
export const coverShare = 0.45;

const styles = StyleSheet.create({
  // Cancels the list's top padding.
  hero: { marginTop: -8 },
  // Extends over the edge, or rounding could leave a line of the cover visible.
  fade: { position: "absolute", left: 0, right: 0, bottom: -1, height: "60%" },
});
