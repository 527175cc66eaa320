import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { type Tone, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import CircleCheck from "lucide-react-native/icons/circle-check";
import CircleX from "lucide-react-native/icons/circle-x";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import { charityKeys } from "./charityQueries";
import type { Donation } from "./charityRecords";
import { charityService } from "./charityService";
import { canRefund, getTimeLeft } from "./refunds";

const statuses: Partial<Record<string, { tone: Tone; icon: LucideIcon }>> = {
  pending: { tone: "warning", icon: Clock },
  confirmed: { tone: "success", icon: CircleCheck },
  refunded: { tone: "danger", icon: CircleX },
};

export function DonationCard({ donation }: { donation: Donation }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { status, amount, tipsAmount, totalPaid, karmaMessage, createdAt, project } = donation;
  return (
    <Card name={project?.title}>
      <View style={styles.row}>
        <Status status={status} />
        <Text kind="caption" tone="secondary">
          {format.numericDay(createdAt)}
        </Text>
      </View>
      <View>
        <Text kind="heading" isHeading={false}>
          {project?.title || t("charity.myDonations.project")}
        </Text>
        <Text kind="caption" tone="secondary">
          {project?.organization?.name}
        </Text>
      </View>
      <View>
        <Sum title={t("charity.myDonations.donated")} amount={amount} />
        {tipsAmount > 0 ? <Sum title={t("charity.myDonations.tip")} amount={tipsAmount} /> : null}
        <Sum title={t("charity.myDonations.total")} amount={totalPaid} isTotal />
      </View>
      <Refund donation={donation} />
      {karmaMessage ? (
        <View style={[styles.message, { backgroundColor: colors.surface }]}>
          <Text kind="caption" tone="secondary">
            {t("charity.myDonations.message")}
          </Text>
          <Text kind="label">{karmaMessage}</Text>
        </View>
      ) : null}
    </Card>
  );
}

function Status({ status }: { status: string }) {
  const { find } = useTranslation();
  const { inks } = useTheme();
  const { tone, icon: Icon } = statuses[status] ?? { tone: "secondary" };
  return (
    <View style={styles.status}>
      {Icon ? <Icon size={18} color={inks[tone]} /> : null}
      <Text kind="label" tone={tone}>
        {find(`charity.myDonations.status.${status}`) ?? status}
      </Text>
    </View>
  );
}

function Sum({ title, amount, isTotal }: { title: string; amount: number; isTotal?: boolean }) {
  const format = useFormat();
  return (
    <View style={styles.row}>
      <Text isBold={isTotal} tone={isTotal ? "primary" : "secondary"}>
        {title}
      </Text>
      <Text isBold={isTotal} align="right" style={styles.amount}>
        {format.amount(amount)}
      </Text>
    </View>
  );
}

/** Refund button, shown while a refund is possible. */
function Refund({ donation }: { donation: Donation }) {
  const { t } = useTranslation();
  const now = useNow();
  const userId = useUserId();
  const { id, canRefundUntil } = donation;
  const refund = useAction(() => charityService.refundDonation(id), {
    confirm: () =>
      dialog.confirm({
        title: t("charity.myDonations.refund.title"),
        message: t("charity.myDonations.refund.message"),
        yes: t("charity.myDonations.refund.yes"),
        no: t("common.cancel"),
        danger: true,
      }),
    invalidates: [[userId, "donations"], [userId, "wallet"], charityKeys.all(userId)],
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("charity.myDonations.refund.done") }),
    onFailure: (error) => showFailure(error, "charity.myDonations.refund.failed"),
  });
  if (!canRefund(donation, now)) return null;
  return (
    <View style={styles.refund}>
      <Text kind="label" tone="secondary" align="center">{`⏰ ${getTimeLeft(canRefundUntil, now, t)}`}</Text>
      <Button
        kind="danger"
        title={t("charity.myDonations.refund.button")}
        onPress={refund.run}
        busy={refund.isRunning}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
  },
  amount: { flexGrow: 1 },
  status: { flexDirection: "row", alignItems: "center", gap: 6 },
  refund: { gap: 8, marginTop: 4 },
  message: { borderRadius: 12, padding: 12, gap: 2, marginTop: 4 },
});
