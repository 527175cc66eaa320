/*
 * Draws the wallet button: a small icon and the balance inside a header circle. The circle shows
 * the compact text, while the touch target's label carries the amount as formatted by `useFormat`,
 * so the label isn't bound to the short form.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { Touchable } from "core/ui/Touchable";
import { formatCompactQmx, useFreshWallet } from "features/wallet";
import Sparkles from "lucide-react-native/icons/sparkles";
// biome-ignore lint/style/noRestrictedImports: the text has to fit a circle of fixed size
import { StyleSheet, Text } from "react-native";
import { HeaderCircle, headerPlace } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

/** Shows the regular balance in compact form. */
export function PortalQmxCircleButton({ look, onPress }: { look: ButtonLook; onPress: () => void }) {
  const { t, language } = useTranslation();
  const { amount } = useFormat();
  const { regularBalance } = useFreshWallet();
  // The length of this text sets the font size in `fitLetters`: 4 characters give 47 / 4 = 11.75,
  // capped at 11, 5 give 9.4, and from 6 on the lower bound of 8 applies.
  const balance = formatCompactQmx(regularBalance, language);
  return (
    <Touchable
      label={`${t("wallet.title")}, ${amount(regularBalance)}`}
      onPress={onPress}
      style={headerPlace}
    >
      <HeaderCircle look={look}>
        <Sparkles size={9} strokeWidth={2.5} color={look.ink} />
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.balance, { color: look.ink, fontSize: fitLetters(balance) }]}
        >
          {balance}
        </Text>
      </HeaderCircle>
    </Touchable>
  );
}

/** Font size at which the balance fits the circle. */
const fitLetters = (balance: string) => Math.max(8, Math.min(11, 47 / balance.length));

const styles = StyleSheet.create({
  balance: { ...fontStyle("Nunito", 700), lineHeight: 12, letterSpacing: -0.3 },
});
