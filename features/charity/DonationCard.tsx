import { useNow } from "core/language/useFormat";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import { type Tone, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import CircleCheck from "lucide-react-native/icons/circle-check";
import CircleX from "lucide-react-native/icons/circle-x";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import type { Donation } from "./charityRecords";
import { charityService } from "./charityService";
import { canRefund, getTimeLeft } from "./refunds";

const statuses: Partial<Record<string, { label: string; tone: Tone; icon: LucideIcon }>> = {
  pending: { label: "Pending", tone: "warning", icon: Clock },
  confirmed: { label: "Confirmed", tone: "success", icon: CircleCheck },
  refunded: { label: "Refunded", tone: "danger", icon: CircleX },
};
const dates = new Intl.DateTimeFormat("ru-RU");

export function DonationCard({ donation }: { donation: Donation }) {
  const { colors } = useTheme();
  const { status, amount, tipsAmount, totalPaid, karmaMessage, createdAt, project } = donation;
  return (
    <Card>
      <View style={styles.row}>
        <Status status={status} />
        <Text kind="caption" tone="secondary">
          {dates.format(new Date(createdAt))}
        </Text>
      </View>
      <View>
        <Text kind="heading">{project?.title || "Project"}</Text>
        <Text kind="caption" tone="secondary">
          {project?.organization?.name}
        </Text>
      </View>
      <View>
        <Sum title="Donated:" amount={amount} />
        {tipsAmount > 0 ? <Sum title="Platform tip:" amount={tipsAmount} /> : null}
        <Sum title="Total:" amount={totalPaid} isTotal />
      </View>
      <Refund donation={donation} />
      {karmaMessage ? (
        <View style={[styles.message, { backgroundColor: colors.surface }]}>
          <Text kind="caption" tone="secondary">
            Message:
          </Text>
          <Text kind="label">{karmaMessage}</Text>
        </View>
      ) : null}
    </Card>
  );
}

function Status({ status }: { status: string }) {
  const { inks } = useTheme();
  const { label, tone, icon: Icon } = statuses[status] ?? { label: status, tone: "secondary" };
  return (
    <View style={styles.status}>
      {Icon ? <Icon size={18} color={inks[tone]} /> : null}
      <Text kind="label" tone={tone}>
        {label}
      </Text>
    </View>
  );
}

function Sum({ title, amount, isTotal }: { title: string; amount: number; isTotal?: boolean }) {
  return (
    <View style={styles.row}>
      <Text kind={isTotal ? "strong" : "body"} tone={isTotal ? "primary" : "secondary"}>
        {title}
      </Text>
      <Text kind={isTotal ? "strong" : "body"}>{`${amount} QMX`}</Text>
    </View>
  );
}

/** Offers the money back for as long as that can be. */
function Refund({ donation }: { donation: Donation }) {
  const now = useNow();
  const userId = useUserId();
  const { id, canRefundUntil } = donation;
  const refund = useAction(() => charityService.refundDonation(undefined, id), {
    confirm: () =>
      dialog.confirm({
        title: "Refund donation?",
        message: "Are you sure you want to refund the funds? This action cannot be undone.",
        yes: "Refund",
        no: "Cancel",
        danger: true,
      }),
    invalidates: [
      [userId, "donations"],
      [userId, "wallet"],
    ],
    onSuccess: () =>
      void dialog.alert({ title: "Success", message: "Funds have been returned to your wallet" }),
    onFailure: (error) => {
      const message = (error instanceof Error && error.message) || "Failed to refund the funds";
      void dialog.alert({ title: "Error", message });
    },
  });
  if (!canRefund(donation, now)) return null;
  return (
    <View style={styles.refund}>
      <Text kind="label" tone="secondary" align="center">{`⏰ ${getTimeLeft(canRefundUntil, now)}`}</Text>
      <Button kind="danger" title="Refund funds" onPress={refund.run} busy={refund.isRunning} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  status: { flexDirection: "row", alignItems: "center", gap: 6 },
  refund: { gap: 8, marginTop: 4 },
  message: { borderRadius: 12, padding: 12, gap: 2, marginTop: 4 },
});
