import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { Touchable } from "core/ui/Touchable";
import { CURRENCY_CODE, formatCompactQmx, useWallet } from "features/wallet";
import { StyleSheet, Text } from "react-native";
import { HeaderCircle } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

/** The regular balance, as short as it can be written. */
export function PortalQmxCircleButton({ look, onPress }: { look: ButtonLook; onPress: () => void }) {
  const { t, language } = useTranslation();
  const { amount } = useFormat();
  const { regularBalance } = useWallet();
  const balance = formatCompactQmx(regularBalance, language);
  // Long balances shrink, and none grows with the phone's letters: the circle doesn't either.
  const fontSize = Math.min(10, 46 / balance.length);
  return (
    <Touchable
      label={`${t("wallet.title")}, ${amount(regularBalance)}`}
      onPress={onPress}
      style={styles.target}
    >
      <HeaderCircle look={look}>
        <Text allowFontScaling={false} style={[styles.code, { color: look.ink }]}>
          {CURRENCY_CODE}
        </Text>
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.balance, { color: look.ink, fontSize }]}
        >
          {balance}
        </Text>
      </HeaderCircle>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { alignItems: "center", justifyContent: "center" },
  code: { ...fontStyle("Nunito", 700), fontSize: 7, lineHeight: 8, letterSpacing: 0.25 },
  balance: { ...fontStyle("Nunito", 700), lineHeight: 11 },
});
