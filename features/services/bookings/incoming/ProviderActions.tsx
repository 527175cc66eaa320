/*
 * Offers a provider the buttons that fit a booking's status and whether its end has passed.
 * `ProviderActions` shows one group at most: `Answer`, `Session` or `Outcome`. Each group can
 * reject through the shared `useReject` and `Reject`, and keeps its own requests from overlapping
 * by disabling the other buttons while one is running. The service is called through
 * `useBookingAction`, which takes the dialog and the message keys.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import Check from "lucide-react-native/icons/check";
import CircleX from "lucide-react-native/icons/circle-x";
import MessageCircle from "lucide-react-native/icons/message-circle";
import UserX from "lucide-react-native/icons/user-x";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import type { Booking } from "../bookingRecords";
import { bookingService } from "../bookingService";
import { isBookingPast } from "../bookingTimes";
import { useBookingAction } from "../useBookingAction";
import { useCalendarExport } from "../useCalendarExport";

interface Props {
  booking: Booking;
  /**
   * Serves both the chat button and the start of a session, so the parent decides where the two
   * lead.
   */
  onChat: () => void;
}

/** The provider's actions for a booking in its current state. */
export function ProviderActions({ booking, onChat }: Props) {
  const { t } = useTranslation();
  // Turns true only after the end, so a session that is under way can still be joined or rejected.
  // For a booking from 18:00 to 19:00, `Session` is still shown at 19:00 and `Outcome` a minute
  // later. Unreadable times count as not past, which keeps a confirmed booking in `Session`.
  const isPast = isBookingPast(booking, useNow());
  // Called for past bookings too, because hooks can't depend on a condition; only the button does.
  const { run: addToCalendar } = useCalendarExport(booking);
  const { id, status } = booking;
  // The calendar button depends on time alone and the group on the right on status as well. A
  // status other than pending or confirmed leaves that group empty, with the chat button still
  // there.
  return (
    <View style={styles.row}>
      <IconButton filled icon={MessageCircle} label={t("portal.bookingCard.chat")} onPress={onChat} />
      {isPast ? null : (
        <IconButton
          filled
          icon={CalendarPlus}
          label={t("portal.bookingCard.toCalendar")}
          onPress={addToCalendar}
        />
      )}
      <View style={styles.actions}>
        {status === "pending" ? <Answer id={id} /> : null}
        {status === "confirmed" && isPast ? <Outcome id={id} /> : null}
        {status === "confirmed" && !isPast ? <Session id={id} onStart={onChat} /> : null}
      </View>
    </View>
  );
}

/**
 * Not limited by time: a pending booking can be answered after its end as well.
 */
function Answer({ id }: { id: number }) {
  const { t } = useTranslation();
  const accept = useBookingAction(() => bookingService.confirmBooking(id), {
    done: "portal.incomingBookings.alerts.confirmed",
    failed: "portal.incomingBookings.alerts.confirmFailed",
  });
  // Held here rather than inside `Reject`, because the accept button must know when a rejection is
  // running, and the other way round.
  const reject = useReject(id);
  return (
    <>
      <Button
        icon={Check}
        title={t("portal.incomingBookings.accept")}
        onPress={accept.run}
        busy={accept.isRunning}
        disabled={reject.isRunning}
        style={styles.wide}
      />
      <Reject move={reject} disabled={accept.isRunning} />
    </>
  );
}

/** Starting the session, or cancelling it at short notice. */
function Session({ id, onStart }: { id: number; onStart: () => void }) {
  // `useReject` is called within the JSX below. That keeps to the rules of hooks only as long as
  // nothing makes the call conditional. `Reject` gets no `disabled`, since starting a session is
  // no request to wait for.
  const { t } = useTranslation();
  return (
    <>
      <Button
        icon={Video}
        title={t("portal.incomingBookings.startSession")}
        onPress={onStart}
        style={styles.wide}
      />
      <Reject move={useReject(id)} />
    </>
  );
}

/** Completed, client didn't come, or rejected because the provider didn't. */
function Outcome({ id }: { id: number }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Completing has no dialog, unlike the other two outcomes.
  const complete = useBookingAction(() => bookingService.completeBooking(id), {
    done: "portal.incomingBookings.alerts.completed",
    failed: "portal.incomingBookings.alerts.completeFailed",
  });
  const miss = useBookingAction(() => bookingService.markNoShow(id), {
    confirm: () =>
      dialog.confirm({
        title: t("portal.incomingBookings.alerts.noShowTitle"),
        message: t("portal.incomingBookings.alerts.noShowText"),
        yes: t("portal.incomingBookings.alerts.noShowConfirm"),
        no: t("portal.incomingBookings.alerts.no"),
      }),
    done: "portal.incomingBookings.alerts.markedNoShow",
    failed: "portal.incomingBookings.alerts.noShowFailed",
  });
  const reject = useReject(id);
  // Three separate actions end the booking in different ways, so each button is disabled while
  // either of the others is running. A fourth action would have to be added to all three
  // conditions.
  return (
    <>
      <Button
        icon={Check}
        title={t("portal.incomingBookings.complete")}
        onPress={complete.run}
        busy={complete.isRunning}
        disabled={miss.isRunning || reject.isRunning}
        style={styles.wide}
      />
      <IconButton
        filled
        icon={UserX}
        color={colors.danger}
        label={t("portal.bookingCard.status.no_show")}
        onPress={miss.run}
        busy={miss.isRunning}
        disabled={complete.isRunning || reject.isRunning}
      />
      <Reject move={reject} disabled={complete.isRunning || miss.isRunning} />
    </>
  );
}

/** Rejects a booking and refunds the client. */
function useReject(id: number) {
  const { t } = useTranslation();
  // Sent to the service as finished text, so it is in the language the provider uses at that
  // moment, whereas `done` and `failed` are passed as keys.
  const reason = t("portal.incomingBookings.alerts.rejectedByProvider");
  return useBookingAction(() => bookingService.cancelBooking(id, reason), {
    confirm: () =>
      dialog.confirm({
        title: t("portal.incomingBookings.alerts.rejectTitle"),
        message: t("portal.incomingBookings.alerts.rejectText"),
        yes: t("portal.incomingBookings.alerts.rejectConfirm"),
        no: t("portal.incomingBookings.alerts.no"),
        danger: true,
      }),
    done: "portal.incomingBookings.alerts.rejected",
    failed: "portal.incomingBookings.alerts.rejectFailed",
  });
}

/**
 * Draws a rejection whose state lives in the caller. `busy` shows this action's own request,
 * `disabled` those of its neighbours.
 */
function Reject({ move, disabled }: { move: ReturnType<typeof useReject>; disabled?: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <IconButton
      filled
      icon={CircleX}
      color={colors.danger}
      label={t("portal.incomingBookings.reject")}
      onPress={move.run}
      busy={move.isRunning}
      disabled={disabled}
    />
  );
}

/**
 * Within `actions`, `wide` takes the space left by the icon buttons, so the main action is the
 * largest target.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  /** Wraps to a line of its own with a large font size. */
  actions: { flexGrow: 1, flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  wide: { flexGrow: 1, flexShrink: 1, minHeight: 46, paddingVertical: 6, paddingHorizontal: 10 },
});
