import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import Plus from "lucide-react-native/icons/plus";
import { useEffect, useState } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

interface Props {
  /** Hides the button while the user scrolls down. */
  isAway: boolean;
  /** Moves the button above the upload banner. */
  isRaised: boolean;
  /** Top edge of the first card's texts and buttons, if there is a card. */
  wordsTop?: number;
  onPress: () => void;
}

/**
 * Floating button that never covers the buttons of the first card. Rendered before the feed, because keyboard focus
 * wouldn't get past an infinite list.
 */
export function PublishButton({ isAway, isRaised, wordsTop = Infinity, onPress }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [isFocused, setFocused] = useState(false);
  const isHidden = isAway && !isFocused;
  const [away] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(away, { toValue: isHidden ? 1 : 0, duration: 250, useNativeDriver }).start();
  }, [away, isHidden]);
  const motion = {
    opacity: away.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateY: away.interpolate({ inputRange: [0, 1], outputRange: [0, 100] }) }],
  };
  const top = findTop(height - bottom - (isRaised ? 80 : 20) - size, wordsTop);
  return (
    <View style={styles.feed} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Animated.View
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.place, { top, pointerEvents: isHidden ? "none" : "auto" }, motion]}
      >
        <Touchable label={t("videoCircles.publishTitle")} onPress={onPress} style={styles.button}>
          <Plus size={30} color="#FFFFFF" />
        </Touchable>
      </Animated.View>
    </View>
  );
}

/** On small phones it moves up, onto the picture of the first card. */
function findTop(top: number, wordsTop: number): number {
  const isInTheWay = top + size > wordsTop && top < wordsTop + wordsHeight;
  return isInTheWay ? wordsTop - size : top;
}

const size = 60;
const wordsHeight = 110;

const useNativeDriver = Platform.OS !== "web";

const styles = StyleSheet.create({
  feed: { ...StyleSheet.absoluteFill, zIndex: 1, pointerEvents: "box-none" },
  place: { position: "absolute", right: 20 },
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#EA580C",
    boxShadow: "0 6px 18px rgba(124, 45, 18, 0.4)",
  },
});
