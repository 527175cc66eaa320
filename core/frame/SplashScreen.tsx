import logo from "assets/logo_tilak.png";
import { StatusBar, StyleSheet, View } from "react-native";
import Animated, { type CSSAnimationProperties } from "react-native-reanimated";

/** Shown while the app starts. A native animation, since the JavaScript thread is busy then. */
export function SplashScreen() {
  return (
    <View style={styles.splash}>
      <StatusBar hidden />
      <Animated.Image source={logo} style={[styles.logo, motion]} resizeMode="contain" />
    </View>
  );
}

const scaled = (scale: number) => ({ transform: [{ scale }] });

const motion: CSSAnimationProperties = {
  animationName: [
    { from: { opacity: 0, ...scaled(0.95) }, to: { opacity: 1, ...scaled(1) } },
    { from: scaled(1), "50%": scaled(1.03), to: scaled(1) },
  ],
  animationDuration: [600, 3000],
  animationDelay: [0, 600],
  animationTimingFunction: ["ease-out", "ease-in-out"],
  animationIterationCount: [1, "infinite"],
};

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#F8F3EA" },
  logo: { width: 220, height: 220 },
});
