/*
 * Draws the top of the charity hub: a picture with the title, a back button, the user's balances
 * and a link to the donation history. The balances sit in a component of their own that reads the
 * wallet, so the header itself needs no props.
 */
import picture from "assets/selvara_bg.jpg";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { inscription } from "core/theme/inscription";
import { shades } from "core/theme/shades";
import { PictureHeader } from "core/ui/PictureHeader";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useFreshWallet } from "features/wallet";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { gold } from "../SevaScreen";

export function HubHeader() {
  const { t } = useTranslation();
  // Kept in a variable because inscription derives the title's style from the same text that is
  // displayed.
  const title = t("charity.hub.title");
  // Back leads to "Portal" if there is no earlier screen to return to.
  return (
    <PictureHeader
      isTall
      picture={picture}
      title={title}
      titleStyle={inscription(title)}
      detail={t("charity.hub.subtitle")}
      onBack={() => goBackOr("Portal")}
      middle={<Balances />}
    >
      <Touchable onPress={() => open("MyDonations")} style={styles.history}>
        <Text kind="label" style={styles.ink}>
          {t("charity.hub.history")}
        </Text>
      </Touchable>
    </PictureHeader>
  );
}

/** The user's balance. Only the regular part can be donated. */
function Balances() {
  const { t } = useTranslation();
  const { amount } = useFormat();
  // useGift reads regularBalance from the same hook to decide whether a gift is covered. Showing
  // the parts separately explains why a gift can be refused although the total looks sufficient:
  // with 100 regular and 50 bonus, a gift of 120 isn't covered.
  const { totalBalance, regularBalance, bonusBalance } = useFreshWallet();
  return (
    <View style={styles.balances}>
      <View style={styles.total}>
        <Sparkles size={18} color={gold} />
        <Text kind="heading" isHeading={false} style={styles.gold}>
          {t("charity.hub.total", { amount: amount(totalBalance) })}
        </Text>
      </View>
      <Text kind="caption" style={styles.badge}>
        {t("charity.hub.regular", { amount: amount(regularBalance) })}
      </Text>
      <Text kind="caption" style={[styles.badge, styles.bonus]}>
        {t("charity.hub.bonus", { amount: amount(bonusBalance) })}
      </Text>
    </View>
  );
}

/**
 * The total takes the full width of a wrapping row, which pushes the two badges onto the line
 * below. The badges need overflow "hidden", since iOS otherwise doesn't clip a text's background
 * to its rounded corners. The bonus style has to follow badge in the style array to override its
 * colours.
 */
const styles = StyleSheet.create({
  history: {
    paddingHorizontal: 16,
    borderRadius: 22,
    justifyContent: "center",
    backgroundColor: "rgba(255, 255, 255, 0.2)",
  },
  ink: { color: "#FFFFFF" },
  balances: {
    width: "100%",
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 8,
    paddingTop: 4,
  },
  total: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  gold: { color: gold },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: "hidden",
    color: "#FFFFFF",
    backgroundColor: shades.words,
  },
  bonus: { color: "#A5E8A8", backgroundColor: "rgba(20, 60, 24, 0.8)" },
});
