/*
 * Shows a waiter call with its table, reason, age and status, and a button for the next step. The
 * status picks an entry from a table that holds both the colour and the action. The button runs
 * that action and invalidates the café's calls, so the card changes only when the parent passes
 * the updated call.
 */
import { useNow } from "core/language/useFormat";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { type Tone, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Check from "lucide-react-native/icons/check";
import CheckCheck from "lucide-react-native/icons/check-check";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { WaiterCall } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { findReason, formatAge } from "./calls";

/**
 * How a status looks and what the staff can do in it. Without an action the call is finished and
 * the card has no button.
 */
interface Step {
  tone: Tone;
  action?: {
    text: TextKey;
    icon: LucideIcon;
    failure: TextKey;
    /**
     * Stored apart from its service and called with the café id first, then the call id. Any
     * function put here needs the same parameters.
     */
    run: typeof cafeService.acknowledgeWaiterCall;
  };
}

/**
 * Covers every status, so a new one in WaiterCall doesn't compile until it has an entry here.
 */
const steps: Record<WaiterCall["status"], Step> = {
  pending: {
    tone: "warning",
    action: {
      text: "cafe.staff.waiterCalls.accept",
      icon: Check,
      failure: "cafe.staff.waiterCalls.ackError",
      run: cafeService.acknowledgeWaiterCall,
    },
  },
  acknowledged: {
    tone: "accent",
    action: {
      text: "cafe.staff.waiterCalls.served",
      icon: CheckCheck,
      failure: "cafe.staff.waiterCalls.completeError",
      run: cafeService.completeWaiterCall,
    },
  },
  completed: { tone: "secondary" },
};

export function CallCard({ cafeId, call }: { cafeId: number; call: WaiterCall }) {
  const { t } = useTranslation();
  const now = useNow();
  // The status badge appends 20 to an ink as its hex alpha, about an eighth opaque. This needs
  // inks written as six-digit hex colours.
  const { colors, inks } = useTheme();
  const { action, tone } = steps[call.status];
  const { icon: Reason, text } = findReason(call);
  // Only calls that nobody has accepted get the thick border.
  const isWaiting = call.status === "pending";
  return (
    <Card style={isWaiting && { borderWidth: 2, borderColor: colors.warning }}>
      <View style={styles.row}>
        <Utensils size={18} color={inks.accent} />
        <Text kind="strong" style={styles.fill}>
          {t("cafe.table", { number: call.table.number || call.tableId })}
        </Text>
        <View style={[styles.status, { backgroundColor: `${inks[tone]}20` }]}>
          <View style={[styles.dot, { backgroundColor: inks[tone] }]} />
          <Text kind="caption" tone={tone}>
            {t(`cafe.staff.waiterCalls.status.${call.status}`)}
          </Text>
        </View>
      </View>
      <View style={styles.row}>
        <Reason size={18} color={colors.textSecondary} />
        <Text style={styles.fill}>{t(text)}</Text>
        <Text kind="caption" tone="secondary">
          {formatAge(call, now, t)}
        </Text>
      </View>
      {call.note ? <Text tone="secondary">{`💬 ${call.note}`}</Text> : null}
      {action ? <NextStep key={call.status} cafeId={cafeId} callId={call.id} action={action} /> : null}
    </Card>
  );
}

interface NextStepProps {
  cafeId: number;
  callId: number;
  action: NonNullable<Step["action"]>;
}

/**
 * The card uses the status as this component's key. When a call goes from pending to acknowledged,
 * a new button is mounted, and the busy state of the old one doesn't carry over.
 */
function NextStep({ cafeId, callId, action }: NextStepProps) {
  const { t } = useTranslation();
  // The wrapper takes no arguments, so run can be given straight to onPress and the press event
  // never reaches the service.
  const { run, isRunning } = useAction(() => action.run(cafeId, callId), {
    invalidates: [[...cafesKeys.all(useUserId()), "calls", cafeId]],
    onFailure: (error) => showFailure(error, action.failure),
  });
  return <Button icon={action.icon} title={t(action.text)} onPress={run} busy={isRunning} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  fill: { flex: 1 },
  status: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
