/*
 * Draws a bell with the number of unread notifications and opens their panel on a tap. The count
 * from the provider drives both the badge and, through `useShake`, the rotation, so a new
 * notification changes the number and moves the bell together.
 */
import { useTranslation } from "core/language/useTranslation";
import { Badge } from "core/ui/Badge";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Touchable } from "core/ui/Touchable";
import Bell from "lucide-react-native/icons/bell";
import { useEffect, useRef, useState } from "react";
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useNotifications } from "./NotificationProvider";

interface Props {
  color?: string;
  size?: number;
  /** Adds a round background, styled by `containerStyle`. */
  circularStyle?: boolean;
  /**
   * Comes last in the style list, so it overrides the circle's styles. It also applies without
   * `circularStyle`.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows the number of unread notifications, and opens their panel. */
export function BellButton({ color = "#FFFFFF", size = 18, circularStyle = false, containerStyle }: Props) {
  const { t } = useTranslation();
  const { unreadCount, setPanelVisible } = useNotifications();
  const rotate = useShake(unreadCount);
  return (
    <View style={[circularStyle && styles.circle, containerStyle]}>
      <Touchable label={t("notifications.title")} onPress={() => setPanelVisible(true)} style={styles.button}>
        <Animated.View style={{ transform: [{ rotate }] }}>
          <Bell size={size} color={color} />
        </Animated.View>
      </Touchable>
      {unreadCount > 0 ? (
        <LabelledIcon name={t("notifications.unread", { count: unreadCount })} style={styles.badge}>
          <Badge count={unreadCount} />
        </LabelledIcon>
      ) : null}
    </View>
  );
}

/** Shakes the bell when the count grows. */
function useShake(count: number) {
  const [turn] = useState(() => new Animated.Value(0));
  // Starts at the first count, so notifications that are already unread don't shake the bell when
  // it appears.
  const previous = useRef(count);
  useEffect(() => {
    if (count > previous.current) {
      // Five steps of 60 ms take 300 ms in all and end at 0, which leaves the bell upright.
      const steps = [1, -1, 1, -1, 0].map((toValue) =>
        Animated.timing(turn, { toValue, duration: 60, useNativeDriver: Platform.OS !== "web" }),
      );
      Animated.sequence(steps).start();
    }
    // Also follows a falling count: after 3 drops to 0, a rise to 1 shakes the bell again.
    previous.current = count;
  }, [count, turn]);
  return turn.interpolate({ inputRange: [-1, 1], outputRange: ["-20deg", "20deg"] });
}

/**
 * The badge ignores touches, so a tap on it reaches the button below.
 */
const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center" },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  // Grows to the right, so that the bell stays visible.
  badge: { position: "absolute", top: 1, left: 24, pointerEvents: "none" },
});
