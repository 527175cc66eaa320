/*
 * Darkens the messages behind the open menu and catches presses on them. The pressable comes after
 * the gradient and so lies on top of it, covering the same area.
 */
import { useTranslation } from "core/language/useTranslation";
import { createMotions, MovingView } from "core/ui/motion";
import { Pressable } from "core/ui/Pressable";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";
import { useChatLook } from "./chatLook";

/** Backdrop over the messages while the composer's menu is open. Pressing it closes the menu. */
export function MenuBackdrop({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { isOnPicture } = useChatLook();
  // Opacity of the black halfway down and at the bottom. A picture gets the stronger pair, ending
  // at 0.78 instead of 0.35.
  const [middle, end] = isOnPicture ? [0.45, 0.78] : [0.2, 0.35];
  return (
    <MovingView style={[StyleSheet.absoluteFill, motions.appear]}>
      <LinearGradient
        colors={["transparent", `rgba(0,0,0,${middle})`, `rgba(0,0,0,${end})`]}
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        focusable={false}
        accessibilityLabel={t("common.close")}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
    </MovingView>
  );
}

const motions = createMotions({ appear: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 200 } });
