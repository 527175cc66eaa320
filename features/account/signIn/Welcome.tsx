import logo from "assets/logo_selvara.png";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSlogan } from "./slogans";

/** Logo and slogans, floating gently above the form. */
export function Welcome() {
  const { brand } = useTheme();
  const { slogan, isLeaving } = useSlogan();
  const { width, height } = useWindowDimensions();
  // On low screens the logo moves beside the languages, to show more of the form.
  const isLow = height < 720;
  const size = isLow ? 60 : 132;
  return (
    <MovingView style={[styles.welcome, isLow ? styles.low : styles.high, motions.float]}>
      <View style={[brand.shadows.glow, { borderRadius: size / 2 }, isLow && styles.aside]}>
        <Image source={logo} style={{ width: size, height: size, borderRadius: size / 2 }} alt="Selvara" />
      </View>
      <MovingView key={slogan} style={isLeaving ? motions.leave : motions.arrive}>
        <Text kind="label" align="center" style={{ fontSize: fitLine(slogan, width - 40), lineHeight: 22 }}>
          {slogan}
        </Text>
      </MovingView>
    </MovingView>
  );
}

/** Returns a smaller font size for long slogans, so that each fits on one line of a small phone. */
function fitLine(text: string, width: number): number {
  const letterWidth = 0.53; // of the font size, on average
  return Math.min(16, Math.max(12.8, width / (text.length * letterWidth)));
}

const motions = createMotions({
  float: {
    from: { transform: [{ translateY: 0 }] },
    to: { transform: [{ translateY: -15 }] },
    duration: 4000,
    easing: "ease-in-out",
    isEndless: true,
  },
  arrive: {
    from: { opacity: 0, transform: [{ translateY: 4 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 280,
  },
  leave: { from: { opacity: 1 }, to: { opacity: 0 }, duration: 280 },
});

const styles = StyleSheet.create({
  welcome: { alignItems: "center" },
  high: { gap: 14, paddingTop: 67 },
  low: { gap: 8, paddingTop: 8 },
  aside: { alignSelf: "flex-start" },
});
