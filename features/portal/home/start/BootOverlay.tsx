import { SplashScreen } from "core/frame/SplashScreen";
import { StyleSheet, View } from "react-native";

/** Splash that covers the portal and blocks touches until the portal is ready. */
export function BootOverlay() {
  return (
    <View style={styles.overlay}>
      <SplashScreen />
    </View>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, zIndex: 100 } });
