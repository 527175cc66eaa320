/*
 * Draws a cover picture 300 high under a gradient that darkens its lower half. The picture is
 * positioned absolutely and takes no room in the layout, so flex-end alone puts the 150-high
 * gradient at the bottom.
 */
import { getMediaUrl } from "core/api/media";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";

export function Cover({ address }: { address: string }) {
  return (
    <View style={styles.cover}>
      <Image source={getMediaUrl(address.trim())} style={StyleSheet.absoluteFill} transition={160} alt="" />
      <LinearGradient colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.8)"]} style={styles.dusk} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { height: 300, justifyContent: "flex-end", backgroundColor: "#2A2A2A" },
  dusk: { height: 150 },
});
