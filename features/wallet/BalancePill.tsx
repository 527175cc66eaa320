/*
 * Draws a pill with the spendable balance, and below it the bonus balance unless that is 0 or
 * unknown. The figures come from `useFreshWallet`, so showing the pill on a visible screen also
 * reloads the wallet for the other components that read it. `useLook` picks the colours, while
 * `size` picks the measures and how numbers are written. The accessibility label carries the full
 * regular amount, even where the pill shows a compact one.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useSetting } from "core/settings/useSetting";
import { goldLook } from "core/theme/goldLook";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Sparkles from "lucide-react-native/icons/sparkles";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { formatCompactQmx } from "./currency";
import { useFreshWallet } from "./WalletProvider";

interface Props {
  size?: "small" | "medium";
  /** Shows a dot if there are QMX that aren't active yet. */
  showPending?: boolean;
  /** For pictures and coloured backgrounds. */
  lightMode?: boolean;
}

/** Balance in the header of a screen. Opens the wallet. */
export function BalancePill({ size = "medium", showPending = false, lightMode = false }: Props) {
  const { t, language } = useTranslation();
  const { number, amount } = useFormat();
  // `loading` is also true during a reload, so the spinner further down needs a missing `wallet`
  // as well. Otherwise the known figures would vanish at each visit to the screen.
  const { wallet, loading, regularBalance, bonusBalance } = useFreshWallet();
  const look = useLook(lightMode);
  const isSmall = size === "small";
  // Both balances go through this function, so they are shortened alike. An unknown value is
  // passed on as undefined for the formatter to handle.
  const write = (value?: number) => (isSmall ? formatCompactQmx(value, language) : number(value));
  // An unknown wallet counts as 0 pending, so no dot appears before a balance is known.
  const hasPending = showPending && (wallet?.pendingBalance ?? 0) > 0;
  return (
    <Touchable
      label={`${t("wallet.title")}, ${amount(regularBalance)}`}
      onPress={() => open("Wallet")}
      style={styles.target}
    >
      <MaxFontScale value={1.2}>
        <View
          style={[
            styles.pill,
            isSmall ? styles.small : styles.medium,
            { backgroundColor: look.ground, borderColor: look.border },
          ]}
        >
          <Sparkles size={isSmall ? 13 : 15} strokeWidth={2.5} color={look.ink} />
          {loading && !wallet ? (
            <ActivityIndicator size="small" color={look.ink} style={styles.spinner} />
          ) : (
            <View>
              <Text
                kind="strong"
                lines={1}
                style={[isSmall ? smallTexts.balance : texts.balance, { color: look.ink }]}
              >
                {write(regularBalance)}
              </Text>
              {bonusBalance ? (
                <Text
                  kind="strong"
                  lines={1}
                  style={[isSmall ? smallTexts.bonus : texts.bonus, { color: look.bonus }]}
                >
                  {t("wallet.bonusShort", { amount: write(bonusBalance) })}
                </Text>
              ) : null}
            </View>
          )}
          {hasPending ? <View style={styles.dot} /> : null}
        </View>
      </MaxFontScale>
    </Touchable>
  );
}

/**
 * The order of the checks matters: the "selvara" icon style wins over `lightMode`, and `lightMode`
 * wins over the dark or light theme.
 */
function useLook(lightMode: boolean) {
  const portalIconStyle = useSetting("portalIconStyle");
  const { dark, inks } = useTheme();
  // The spread comes first, so that the rim colour replaces any `border` or `bonus` of the gold
  // look.
  if (portalIconStyle === "selvara") return { ...goldLook, bonus: goldLook.rim, border: goldLook.rim };
  if (lightMode) {
    const [ground, border] = ["rgba(255,255,255,0.22)", "rgba(255,255,255,0.4)"];
    return { ink: "#FFFFFF", bonus: "rgba(255,255,255,0.85)", ground, border };
  }
  const [ground, border] = ["rgba(255,176,46,0.12)", "rgba(255,176,46,0.25)"];
  // Bright gold is unreadable on a light background.
  return dark
    ? { ink: "#FFB02E", bonus: "#10B981", ground, border }
    : { ink: inks.warning, bonus: inks.success, ground, border };
}

/**
 * The dot is positioned absolutely, so the pill keeps its width when it appears. The small pill
 * has a fixed height, whereas the medium one can grow with its text.
 */
const styles = StyleSheet.create({
  target: { justifyContent: "center" },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    borderWidth: 1.5,
    borderRadius: 999,
  },
  small: { minWidth: 40, height: 32, paddingHorizontal: 8 },
  medium: { minWidth: 48, minHeight: 40, paddingHorizontal: 12 },
  spinner: { transform: [{ scale: 0.7 }] },
  dot: {
    position: "absolute",
    top: 1,
    right: 5,
    width: 4,
    height: 4,
    borderRadius: 2,
    backgroundColor: "#EF4444",
  },
});
const texts = StyleSheet.create({
  balance: { fontSize: 14, lineHeight: 17 },
  bonus: { fontSize: 11, lineHeight: 13 },
});
/**
 * At normal font scale both lines fit into the small pill: 14 + 12 = 26 in height, with 32 - 2 ×
 * 1.5 = 29 available inside the border.
 */
const smallTexts = StyleSheet.create({
  balance: { fontSize: 12, lineHeight: 14 },
  bonus: { fontSize: 11, lineHeight: 12 },
});
