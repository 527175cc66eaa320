/*
 * Turns a missing amount into a pressable note of two texts and hands the same number to
 * `showShortage`. It doesn't check the amount itself: `BalanceNote` renders it only above 0, for
 * example with 30 for a price of 100 and a balance of 70.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { showShortage } from "core/ui/showShortage";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet } from "react-native";

/** Shows how many QMX are missing for a price. A press explains how to get more. */
export function ShortageNote({ missing }: { missing: number }) {
  const { t } = useTranslation();
  const { amount } = useFormat();
  return (
    <Touchable onPress={() => showShortage(missing)} style={styles.note}>
      <Text kind="strong" tone="danger" align="center">
        {t("wallet.shortage.missing", { amount: amount(missing) })}
      </Text>
      <Text kind="label" align="center" style={styles.more}>
        {t("wallet.shortage.ask")}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  note: { justifyContent: "center" },
  more: { textDecorationLine: "underline" },
});
