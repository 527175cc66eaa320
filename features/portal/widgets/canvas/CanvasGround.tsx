/*
 * Fills its parent with an invisible touch layer that tells short presses from long ones. Siblings
 * that should receive touches themselves have to be rendered after it, so that they lie on top.
 */
import { useTranslation } from "core/language/useTranslation";
import { Pressable } from "core/ui/Pressable";
import { StyleSheet } from "react-native";

interface Props {
  onPress: () => void;
  onLongPress: () => void;
}

/** Touch area of the canvas between the widgets. */
export function CanvasGround({ onPress, onLongPress }: Props) {
  const { t } = useTranslation();
  return (
    <Pressable
      focusable={false}
      accessibilityLabel={t("portal.widgets.addWidget")}
      accessibilityHint={t("portal.widgets.empty.subtitle")}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[StyleSheet.absoluteFill, styles.ground]}
    />
  );
}

/**
 * Keeps the ordinary mouse pointer on the web, where a pressable otherwise shows a hand.
 */
const styles = StyleSheet.create({ ground: { cursor: "auto" } });
