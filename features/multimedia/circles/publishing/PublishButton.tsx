import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import Plus from "lucide-react-native/icons/plus";
import { useEffect, useState } from "react";
import { Animated, Platform, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

interface Props {
  /** Makes way for whoever reads on. */
  isAway: boolean;
  /** Above the banner that stands below. */
  isRaised: boolean;
  onPress: () => void;
}

/** Floats over the feed. */
export function PublishButton({ isAway, isRaised, onPress }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [away] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(away, { toValue: isAway ? 1 : 0, duration: 250, useNativeDriver }).start();
  }, [away, isAway]);
  const motion = {
    opacity: away.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateY: away.interpolate({ inputRange: [0, 1], outputRange: [0, 100] }) }],
  };
  return (
    <Animated.View
      style={[
        styles.place,
        { bottom: bottom + (isRaised ? 80 : 20), pointerEvents: isAway ? "none" : "auto" },
        motion,
      ]}
    >
      <Touchable label={t("videoCircles.publishTitle")} onPress={onPress} style={styles.button}>
        <Plus size={30} color="#FFFFFF" />
      </Touchable>
    </Animated.View>
  );
}

const useNativeDriver = Platform.OS !== "web";

const styles = StyleSheet.create({
  place: { position: "absolute", right: 20 },
  button: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#EA580C",
    boxShadow: "0 6px 18px rgba(124, 45, 18, 0.4)",
  },
});
