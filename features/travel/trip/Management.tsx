/*
 * Gives organisers and staff one card for running a trip: answering requests, opening the chat,
 * publishing a draft and stopping an open trip. The trip's status picks the buttons, and isBlocked
 * adds an explanation while disabling the chat and the answers to requests. Changes go through
 * useAction, which is told to invalidate the user's trip queries, so the card gets its new state
 * from refetched data rather than from local state.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { usePolling } from "core/query/usePolling";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { ShortageNote, useFreshWallet } from "features/wallet";
import MessagesSquare from "lucide-react-native/icons/messages-square";
import { StyleSheet } from "react-native";
import { travelKeys, usePendingParticipants } from "../travelQueries";
import type { Yatra } from "../yatraRecords";
import { yatraService } from "../yatraService";
import { RequestRow } from "./RequestRow";
import { isBlocked } from "./rights";
import { useGroupChat } from "./useGroupChat";

/** Tools for the trip's organiser and staff. */
export function Management({ yatra }: { yatra: Yatra }) {
  const { t } = useTranslation();
  const openChat = useGroupChat(yatra);
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("travel.trip.manage.title")}</Text>
      {isBlocked(yatra) ? <Blocked yatra={yatra} /> : null}
      <Requests yatra={yatra} />
      {yatra.chatRoomId ? (
        <Button
          kind="secondary"
          icon={MessagesSquare}
          title={t("travel.trip.manage.openChat")}
          onPress={openChat}
          disabled={isBlocked(yatra)}
        />
      ) : null}
      {yatra.status === "draft" ? (
        <Button
          title={t("travel.trip.manage.publish")}
          onPress={() => open("YatraPublish", { yatraId: yatra.id })}
        />
      ) : null}
      {yatra.status === "open" ? <StopButton yatraId={yatra.id} /> : null}
    </Card>
  );
}

/** Explains that the trip is paused until its organiser's wallet covers the daily fee. */
function Blocked({ yatra: { organizerId, dailyFeeQmx } }: { yatra: Yatra }) {
  const { t } = useTranslation();
  // The shortage is worked out only for the organiser; other staff see just the explanation.
  const isOwn = useUserId() === organizerId;
  // While the balance is unknown it defaults to the fee itself, so no shortage is claimed too
  // early.
  const { regularBalance = dailyFeeQmx } = useFreshWallet();
  // With a fee of 50 and a balance of 30, 20 is missing. A zero or negative result hides the note.
  const missing = isOwn ? dailyFeeQmx - regularBalance : 0;
  return (
    <>
      <Text tone="danger">{t("travel.trip.manage.blocked")}</Text>
      {missing > 0 ? <ShortageNote missing={missing} /> : null}
    </>
  );
}

function Requests({ yatra }: { yatra: Yatra }) {
  const { t } = useTranslation();
  const pending = usePendingParticipants(yatra.id);
  // Polling keeps the list current, since requests come from other users. Like the hooks below, it
  // has to come before the early returns.
  usePolling(pending.refetch);
  // Two separate actions, so each has its own texts. While either one runs, the buttons of all
  // rows are disabled, which prevents a second answer in the meantime.
  const approve = useDecision(yatra.id, "approve");
  const reject = useDecision(yatra.id, "reject");
  // Covers both loading and failure. An empty list is a known answer and is handled next.
  if (!pending.data) return <PartState query={pending} />;
  if (pending.data.length === 0) return <Text tone="secondary">{t("travel.trip.manage.noRequests")}</Text>;
  return (
    <>
      <Text kind="strong">{t("travel.trip.manage.newRequests", { count: pending.data.length })}</Text>
      {pending.data.map((request) => (
        <RequestRow
          key={request.id}
          request={request}
          disabled={approve.isRunning || reject.isRunning || isBlocked(yatra)}
          onApprove={() => void approve.run(request.id)}
          onReject={() => void reject.run(request.id)}
        />
      ))}
    </>
  );
}

/**
 * The service methods are stored here and later called without their object, so they must not
 * depend on this.
 */
const decisions = {
  approve: {
    send: yatraService.approveParticipant,
    done: "travel.trip.manage.approved",
    failed: "travel.trip.manage.approveFailed",
  },
  reject: {
    send: yatraService.rejectParticipant,
    done: "travel.trip.manage.rejected",
    failed: "travel.trip.manage.rejectFailed",
  },
} as const;

/**
 * The decision must stay the same for a given call site, as it selects the request and both
 * messages.
 */
function useDecision(yatraId: number, decision: keyof typeof decisions) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { send, done, failed } = decisions[decision];
  // The key covers all trip queries of the user, including the pending list, so the answered
  // request can disappear and the participant count can update.
  return useAction((participantId: number) => send(yatraId, participantId), {
    invalidates: [travelKeys.yatras(userId)],
    whileOpen: true,
    // The dialog's result is discarded, so the action does not wait for it to be closed.
    onSuccess: () => void dialog.alert({ title: t("common.success"), message: t(done) }),
    onFailure: (error) => showFailure(error, failed),
  });
}

function StopButton({ yatraId }: { yatraId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Asks for confirmation, as stopping affects the whole trip. The list key is invalidated because
  // a stopped trip may no longer belong among the open ones.
  const stop = useAction(() => yatraService.stopYatra(yatraId), {
    confirm: () =>
      dialog.confirm({
        title: t("travel.trip.manage.stop"),
        message: t("travel.trip.manage.stopQuestion"),
        yes: t("travel.trip.manage.stopYes"),
        danger: true,
      }),
    invalidates: [travelKeys.yatras(userId)],
    onSuccess: () => void dialog.alert({ title: t("travel.trip.manage.stopped") }),
    onFailure: (error) => showFailure(error, "travel.trip.manage.stopFailed"),
  });
  // The title changes along with the busy state, so the button says what is going on.
  return (
    <Button
      kind="secondary"
      tone="danger"
      title={t(stop.isRunning ? "travel.trip.manage.stopping" : "travel.trip.manage.stop")}
      onPress={stop.run}
      busy={stop.isRunning}
    />
  );
}

const styles = StyleSheet.create({ card: { gap: 14 } });
