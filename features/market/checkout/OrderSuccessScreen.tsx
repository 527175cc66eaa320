/*
 * Confirms a placed order: its number, what happens next, and where to go from here. The texts
 * depend on two values that `usePlacing` worked out beforehand. `held` marks an order paid in QMX
 * and changes the message, the note and the steps, while `files` adds a sentence about digital
 * products. Nothing is loaded here, so the screen relies on what it was opened with.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { PlacedOrder } from "../routes";

/**
 * With `held` set, the second step is left out. Numbers are given after filtering, so the
 * remaining steps read 1 and 2, not 1 and 3.
 */
const steps = ["market.placed.step1", "market.placed.step2", "market.placed.step3"] as const;

export default function OrderSuccessScreen(order: PlacedOrder) {
  // `held` is the order's total when paid in QMX and otherwise undefined. `files` is "alone" if
  // the order has nothing but digital products, "withGoods" if it is mixed, and undefined without
  // them. Its value becomes part of a translation key, so a new value needs a new text.
  const { orderId, orderNumber, sellerId, shopName, held, files } = order;
  const { t } = useTranslation();
  const format = useFormat();
  // The success colour has to be a six-digit hex value, because the disc appends "26" to it as
  // alpha: 38 of 255, or about 15 percent.
  const { colors } = useTheme();
  const replace = useReplace();
  // Passed to `Screen` as its footer, apart from the scrolling content.
  const footer = (
    <>
      {/* Opens the chat with the seller directly: the inbox is still empty. */}
      <Button
        title={`💬 ${t("market.placed.messages")}`}
        onPress={() => navigateToDirectChatByUserId(sellerId, { name: shopName })}
      />
      <Button
        kind="secondary"
        title={t("market.placed.details")}
        onPress={() => replace("OrderDetails", { orderId })}
      />
      <Button kind="quiet" title={t("market.placed.continue")} onPress={() => open("MarketHome")} />
    </>
  );
  return (
    <Screen variant="market" scroll footer={footer}>
      <View style={styles.top}>
        <View style={[styles.disc, { backgroundColor: `${colors.success}26` }]}>
          <Text style={styles.sign}>✅</Text>
        </View>
        <Text kind="display" isTitle align="center">
          {t("market.placed.title")}
        </Text>
        <Text kind="heading" isHeading={false} tone="accent" selectable>{`#${orderNumber}`}</Text>
        <Text tone="secondary" align="center">
          {t(held ? "market.placed.paidMessage" : "market.placed.message")}
        </Text>
      </View>
      <Card>
        <Text kind="heading">{`💬 ${t("market.placed.next")}`}</Text>
        <Text tone="secondary">
          {held ? t("wallet.payment.held", { sum: format.amount(held) }) : t("market.placed.nextMessage")}
        </Text>
        {files ? <Text tone="secondary">{t(`market.placed.files.${files}`)}</Text> : null}
      </Card>
      <View style={styles.steps}>
        {steps
          .filter((step) => !held || step !== "market.placed.step2")
          .map((step, index) => (
            <View key={step} style={styles.step}>
              <View style={[styles.number, { backgroundColor: colors.accentSoft }]}>
                <Text kind="strong" tone="accent">
                  {index + 1}
                </Text>
              </View>
              <Text style={styles.words}>{t(step)}</Text>
            </View>
          ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: "center", gap: 8, paddingTop: 12 },
  disc: { width: 80, height: 80, borderRadius: 40, alignItems: "center", justifyContent: "center" },
  sign: { fontSize: 38, lineHeight: 48 },
  steps: { gap: 12, paddingHorizontal: 4 },
  step: { flexDirection: "row", alignItems: "center", gap: 12 },
  number: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  words: { flex: 1 },
});
