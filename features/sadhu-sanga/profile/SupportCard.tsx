/*
 * Draws a bright card with a title, a text and a button that opens the charity screen. Only the
 * button reacts to presses, not the card around it. It takes no data and keeps no state.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

/** Link to the charity projects. */
export function SupportCard() {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <Text kind="heading" style={styles.ink}>
        {t("portal.sadhuSangaProfile.donate.title")}
      </Text>
      <Text kind="label" style={styles.ink}>
        {t("portal.sadhuSangaProfile.donate.text")}
      </Text>
      <Touchable onPress={() => open("SevaHub")} style={styles.button}>
        <Text kind="strong" align="center" style={styles.buttonInk}>
          {t("portal.sadhuSangaProfile.donate.button")}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The orange and white backgrounds don't follow the theme, so the inks on them are fixed too. Text
 * in a theme colour could become unreadable here when the theme changes.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: "#FF8F00", borderRadius: 20, padding: 18, gap: 8 },
  ink: { color: inkOnBright },
  button: {
    minHeight: 48,
    marginTop: 6,
    borderRadius: 16,
    paddingHorizontal: 16,
    justifyContent: "center",
    backgroundColor: "#FFFFFF",
  },
  buttonInk: { color: "#9A4A00" },
});
