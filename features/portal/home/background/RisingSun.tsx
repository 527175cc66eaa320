import sun from "assets/rising_sun.png";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { useGround } from "./ground";

/** Fine lines around the sun that every screen's aura has at its foot: here there is room for them. */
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
  // Its petals stand on the edge of the aura's sun.
  sun: { position: "absolute", width: 768, height: 384, bottom: -50, right: -274 },
});
