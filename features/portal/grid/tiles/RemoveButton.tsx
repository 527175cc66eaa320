import { useTranslation } from "core/language/useTranslation";
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  /** Name of the removable item, for screen readers. */
  name: string;
  onPress: () => void;
  isLarge?: boolean;
  /** Positions the touch target, which is 44 points wide. */
  style: StyleProp<ViewStyle>;
}

/** Remove button at the corner of a tile or widget in edit mode. */
export function RemoveButton({ name, onPress, isLarge, style }: Props) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${t("common.remove")}: ${name}`}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <View style={[styles.circle, isLarge && styles.large]}>
        <Text style={[styles.sign, isLarge && styles.largeSign]}>−</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Touch target around the smaller visible circle.
  button: { position: "absolute", width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: "rgba(0,0,0,0.6)",
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.35)",
    alignItems: "center",
    justifyContent: "center",
  },
  large: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: "#FFFFFF",
    backgroundColor: "rgba(0,0,0,0.7)",
  },
  sign: { color: "#FFFFFF", fontSize: 16, lineHeight: 18, fontWeight: "700" },
  largeSign: { fontSize: 18, lineHeight: 20 },
});
