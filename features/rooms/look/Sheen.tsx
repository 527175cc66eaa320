import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";
import { useRoomLook } from "./useRoomLook";

/** Light on a card from its corner, or on the bottom bar from above. */
export function Sheen({ isFromAbove }: { isFromAbove?: boolean }) {
  const { colors } = useRoomLook();
  return (
    <LinearGradient
      colors={colors.gradientTop}
      start={[0, 0]}
      end={isFromAbove ? [0, 1] : [1, 0.65]}
      style={[StyleSheet.absoluteFill, styles.sheen]}
    />
  );
}

const styles = StyleSheet.create({
  // Inside the border.
  sheen: { borderRadius: 23, pointerEvents: "none" },
});
