import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";

interface Props {
  picture: string;
  height: number;
}

/** The cover of a series, of which the lower part fades into the screen. */
export function Hero({ picture, height }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ height, backgroundColor: colors.accent }}>
      {picture ? (
        <Image source={picture} style={StyleSheet.absoluteFill} contentFit="cover" transition={160} alt="" />
      ) : null}
      <LinearGradient colors={[`${colors.background}00`, colors.background]} style={styles.fade} />
    </View>
  );
}

const styles = StyleSheet.create({
  fade: { position: "absolute", left: 0, right: 0, bottom: 0, height: "60%" },
});
