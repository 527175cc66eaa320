import sun from "assets/rising_sun.png";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { useGround } from "./ground";

/** Decorative rays around the sun in the corner of the background, which every screen has. */
export function RisingSun() {
  const { isDark } = useGround();
  return (
    <View aria-hidden style={styles.sky}>
      <Image
        source={sun}
        alt=""
        tintColor={isDark ? "#F4C542" : "#B8741A"}
        style={[styles.sun, { opacity: isDark ? 0.2 : 0.22 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" },
  // Aligned with the edge of that sun.
  sun: { position: "absolute", width: 768, height: 384, bottom: -50, right: -274 },
});
