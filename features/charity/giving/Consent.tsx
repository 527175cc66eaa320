/*
 * Shows the warning, the refund terms and the two checkboxes that a donor must tick. The ticks
 * live in the form state of useGift, which keeps the donate button disabled until both are set and
 * clears them after a successful gift. This component holds no state of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { CheckRow } from "core/ui/CheckRow";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import type { GiftForm } from "./useGift";

/** Confirmations that are required before donating. */
export function Consent({ gift, organization }: { gift: GiftForm; organization: string }) {
  const { t } = useTranslation();
  // The total includes the tip, so the debit text names the full sum to be charged: for 100 with a
  // tip it says 105.
  const { choices, change, total } = gift;
  // Opens the policy in a dialog and leaves the form as it is; reading it doesn't tick the refund
  // box. Nothing follows the dialog, so its promise is dropped with void.
  const explain = () =>
    void dialog.alert({
      title: t("charity.donate.refundPolicyTitle"),
      message: t("charity.donate.refundPolicyBody"),
    });
  return (
    <View style={styles.box}>
      <Text kind="strong">{t("charity.donate.important")}</Text>
      <Text kind="label" tone="secondary">
        {t("charity.donate.warningBody", { organisation: organization })}
      </Text>
      <Text kind="label" tone="secondary">
        {t("charity.donate.refundWindow")}
      </Text>
      <CheckRow
        title={t("charity.donate.confirmDebit", { total })}
        value={choices.isDebitConfirmed}
        onChange={(isDebitConfirmed) => change({ isDebitConfirmed })}
      />
      <CheckRow
        title={t("charity.donate.understandRefund")}
        value={choices.isRefundUnderstood}
        onChange={(isRefundUnderstood) => change({ isRefundUnderstood })}
      />
      <Touchable onPress={explain} style={styles.terms}>
        <Text kind="label" style={styles.link}>
          {t("charity.donate.refundPolicyLink")}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 6,
    padding: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: "rgba(255, 160, 0, 0.5)",
    backgroundColor: "rgba(255, 160, 0, 0.1)",
  },
  terms: { justifyContent: "center", alignSelf: "flex-start" },
  link: { textDecorationLine: "underline" },
});
