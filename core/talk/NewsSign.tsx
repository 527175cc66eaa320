/*
 * Draws a rounded sign with an arrow and a label in the theme's accent color. It has no state: the
 * parent mounts it while there is news and does the scrolling in `onPress`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import { StyleSheet, View } from "react-native";

/** Button shown while the user has scrolled up and new messages arrive. Scrolls down to them. */
export function NewsSign({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.place}>
      <View style={[styles.sign, { backgroundColor: colors.accent }]}>
        <ArrowDown size={16} color={onAccent} />
        <Text kind="label" style={{ color: onAccent }}>
          {t("chat.newMessages")}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * `place` is absolute, so the sign floats above the bottom edge and the list keeps its size. The
 * radius of 17 is half the minimum height of 34, which makes the ends round.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", bottom: 4, alignSelf: "center", justifyContent: "center" },
  sign: {
    minHeight: 34,
    paddingHorizontal: 14,
    borderRadius: 17,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    boxShadow: "0px 3px 10px rgba(0,0,0,0.25)",
  },
});
