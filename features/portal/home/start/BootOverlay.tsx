import { SplashScreen } from "core/frame/SplashScreen";
import { StyleSheet, View } from "react-native";

/** Lies over the whole portal and takes every touch, until there is something to see. */
export function BootOverlay() {
  return (
    <View style={styles.overlay}>
      <SplashScreen />
    </View>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, zIndex: 100 } });
