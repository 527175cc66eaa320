import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { Touchable } from "core/ui/Touchable";
import { formatCompactQmx, useFreshWallet } from "features/wallet";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, Text } from "react-native";
import { HeaderCircle } from "./HeaderCircle";
import type { ButtonLook } from "./useHeaderLook";

/** The regular balance, as short as it can be written. */
export function PortalQmxCircleButton({ look, onPress }: { look: ButtonLook; onPress: () => void }) {
  const { t, language } = useTranslation();
  const { amount } = useFormat();
  const { regularBalance } = useFreshWallet();
  const balance = formatCompactQmx(regularBalance, language);
  return (
    <Touchable
      label={`${t("wallet.title")}, ${amount(regularBalance)}`}
      onPress={onPress}
      style={styles.target}
    >
      <HeaderCircle look={look}>
        <Sparkles size={9} strokeWidth={2.5} color={look.ink} />
        {/* It doesn't grow with the phone's letters: the circle doesn't either. */}
        <Text allowFontScaling={false} numberOfLines={1} style={[styles.balance, { color: look.ink }]}>
          {balance}
        </Text>
      </HeaderCircle>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { alignItems: "center", justifyContent: "center" },
  balance: { ...fontStyle("Nunito", 700), fontSize: 11, lineHeight: 12, letterSpacing: -0.3 },
});
