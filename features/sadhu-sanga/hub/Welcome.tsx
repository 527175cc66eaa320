/*
 * Shows a bright banner with a badge, a title, a short text and a button that opens a longer
 * explanation in a dialog. It takes no props and keeps no state.
 */
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import { StyleSheet, View } from "react-native";

/** Introduction to the section. */
export function Welcome() {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <View style={styles.heart} aria-hidden>
        <Heart size={132} color="#FFFFFF" fill="#FFFFFF" />
      </View>
      <Text kind="caption" style={[styles.ink, styles.badge]}>
        {t("portal.sadhuSangaHub.hero.badge")}
      </Text>
      <Text kind="title" style={styles.ink}>
        {t("portal.sadhuSangaHub.hero.title")}
      </Text>
      <Text kind="label" style={[styles.ink, styles.text]}>
        {t("portal.sadhuSangaHub.hero.subtitle")}
      </Text>
      <Touchable onPress={tellMore} style={styles.button}>
        <Text kind="label" style={styles.ink}>
          {t("portal.sadhuSangaHub.hero.moreInfo")}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * Called on a press, outside rendering, so it uses `getTranslation` in place of the hook. `void`
 * marks that nothing waits for the dialog's result.
 */
function tellMore() {
  const { t } = getTranslation();
  void dialog.alert({
    title: t("portal.sadhuSangaLayout.title"),
    message: t("portal.sadhuSangaHub.hero.moreInfoText"),
  });
}

/**
 * The card's background is the same in each theme, so the ink is a constant too and not a theme
 * colour. The heart is 132 wide and sits 26 beyond the right edge, so about 106 stays visible
 * before the rotation; `overflow: "hidden"` on the card cuts off the rest. As the first child it
 * is painted beneath the texts.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: "#FFA300", borderRadius: 22, padding: 18, gap: 8, overflow: "hidden" },
  heart: { position: "absolute", right: -26, bottom: -22, opacity: 0.28, transform: [{ rotate: "-12deg" }] },
  ink: { color: inkOnBright },
  badge: {
    alignSelf: "flex-start",
    backgroundColor: "rgba(255, 255, 255, 0.45)",
    borderRadius: 10,
    overflow: "hidden",
    paddingHorizontal: 10,
    paddingVertical: 2,
    fontWeight: "700",
  },
  text: { maxWidth: 300 },
  button: {
    alignSelf: "flex-start",
    backgroundColor: "#FFFFFF",
    borderRadius: 22,
    paddingHorizontal: 18,
    justifyContent: "center",
    marginTop: 4,
  },
});
