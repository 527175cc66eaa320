/*
 * Offers a provider the buttons that fit a booking's status and whether its end has passed.
 * `Moves` picks the group, `Answer` and `Outcome` each tie two service calls to
 * `useBookingAction`, and `Pair` draws them so that they block each other. The session button and
 * the chat button both call `onTalk`, which the parent supplies.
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
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import type { Booking } from "../bookingRecords";
import { bookingService } from "../bookingService";
import { isBookingPast } from "../bookingTimes";
import { useBookingAction } from "../useBookingAction";
import { useCalendarExport } from "../useCalendarExport";

interface Props {
  booking: Booking;
  onTalk: () => void;
}

/** What a provider can do with a booking now. */
export function Moves({ booking, onTalk }: Props) {
  const { t } = useTranslation();
  // Past means after the end, not after the start, so a running session keeps its start button.
  // For a booking from 18:00 to 19:00, `Outcome` takes over just after 19:00. Unreadable times
  // count as not past.
  const isPast = isBookingPast(booking, useNow());
  // The hook is called even for a past booking, because React needs the same hooks in every
  // render; only the button is conditional.
  const { run: addToCalendar } = useCalendarExport(booking);
  const { status } = booking;
  return (
    <View style={styles.row}>
      <IconButton filled icon={MessageCircle} label={t("portal.bookingCard.chat")} onPress={onTalk} />
      {isPast ? null : (
        <IconButton
          filled
          icon={CalendarPlus}
          label={t("portal.bookingCard.toCalendar")}
          onPress={addToCalendar}
        />
      )}
      {status === "pending" ? <Answer id={booking.id} /> : null}
      {status === "confirmed" && isPast ? <Outcome id={booking.id} /> : null}
      {status === "confirmed" && !isPast ? (
        <Button
          icon={Video}
          title={t("portal.incomingBookings.startSession")}
          onPress={onTalk}
          style={styles.wide}
        />
      ) : null}
    </View>
  );
}

/**
 * A component of its own, so that its hooks exist only while a pending booking is shown. They
 * couldn't be called under a condition in `Moves`.
 */
function Answer({ id }: { id: number }) {
  const { t } = useTranslation();
  const accept = useBookingAction(() => bookingService.confirmBooking(id), {
    done: "portal.incomingBookings.alerts.confirmed",
    failed: "portal.incomingBookings.alerts.confirmFailed",
  });
  // Translated here because it goes to the service as finished text, in the provider's current
  // language. The `done` and `failed` entries are passed as translation keys instead.
  const reason = t("portal.incomingBookings.alerts.rejectedByProvider");
  // Rejecting is a cancellation with a reason; the service has no separate call for it here.
  // Unlike accepting, it comes with a confirmation dialog, marked as dangerous.
  const reject = useBookingAction(() => bookingService.cancelBooking(id, reason), {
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
  return (
    <Pair
      title={t("portal.incomingBookings.accept")}
      yes={accept}
      otherwise={t("portal.incomingBookings.reject")}
      no={reject}
    />
  );
}

/**
 * For a confirmed booking whose end has passed: either it took place or the client didn't come.
 */
function Outcome({ id }: { id: number }) {
  const { t } = useTranslation();
  const complete = useBookingAction(() => bookingService.completeBooking(id), {
    done: "portal.incomingBookings.alerts.completed",
    failed: "portal.incomingBookings.alerts.completeFailed",
  });
  // Has a confirmation dialog, while completing doesn't. The dialog lacks the `danger` flag that
  // rejecting sets.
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
  return (
    <Pair
      title={t("portal.incomingBookings.complete")}
      yes={complete}
      otherwise={t("portal.bookingCard.status.no_show")}
      no={miss}
    />
  );
}

/**
 * Derived from the hook, so `Pair` follows any change in what it returns. `Pair` itself needs just
 * `run` and `isRunning`.
 */
type Move = ReturnType<typeof useBookingAction>;

interface PairProps {
  title: string;
  yes: Move;
  otherwise: string;
  no: Move;
}

/** One of the two happens, never both. */
function Pair({ title, yes, otherwise, no }: PairProps) {
  // The two moves come from separate hook calls and know nothing of each other, so the lock is
  // made here: while one is running it shows as busy and the other is disabled. Dropping either
  // `disabled` would let a second request start during the first.
  const { colors } = useTheme();
  return (
    <>
      <Button
        icon={Check}
        title={title}
        onPress={yes.run}
        busy={yes.isRunning}
        disabled={no.isRunning}
        style={styles.wide}
      />
      <IconButton
        filled
        icon={CircleX}
        color={colors.danger}
        label={otherwise}
        onPress={no.run}
        busy={no.isRunning}
        disabled={yes.isRunning}
      />
    </>
  );
}

/**
 * `wide` takes the width the icon buttons leave, and the row wraps when they don't fit side by
 * side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  wide: { flexGrow: 1, flexShrink: 1, minHeight: 46, paddingVertical: 6, paddingHorizontal: 10 },
});
