/*
 * A pill-shaped button with a translated label that hands its press to the caller and keeps no
 * state of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { Platform, StyleSheet } from "react-native";

/** Ends edit mode of services or widgets. */
export function DoneButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      {Platform.OS === "android" ? null : (
        <LinearGradient colors={["#FFAD66", "#FF8533"]} style={[StyleSheet.absoluteFill, styles.fill]} />
      )}
      <Text kind="strong" align="center" lines={1} style={styles.text}>
        {t("common.done")}
      </Text>
    </Touchable>
  );
}

/**
 * Android draws no gradient, so the plain backgroundColor is what shows there. The fill repeats
 * the radius of 22 because the button style does not clip its children, and zIndex -1 keeps it
 * behind the label.
 */
const styles = StyleSheet.create({
  button: {
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: "#FF9448",
    justifyContent: "center",
  },
  fill: { borderRadius: 22, zIndex: -1 },
  text: { color: inkOnBright },
});
