/*
 * Connects one booking to its card: opening the service, the chat room, the calendar export and
 * cancelling. Cancelling runs through `useBookingAction`, which gets the service call, a
 * confirmation dialog and the text keys for success and failure. The card receives only the
 * booking, callbacks and a busy flag.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import type { Booking } from "../bookingRecords";
import { bookingService } from "../bookingService";
import { useBookingAction } from "../useBookingAction";
import { useCalendarExport } from "../useCalendarExport";
import { BookingCard } from "./BookingCard";

/** A booking with the client's actions. */
export function MyBooking({ booking }: { booking: Booking }) {
  const { t } = useTranslation();
  const { id, serviceId, chatRoomId, service } = booking;
  const { run: addToCalendar } = useCalendarExport(booking);
  const title = service.title || t("portal.bookingCard.fallbackSessionTitle");
  // The hook never resets its done flag, so after a success `isCanceling` stays true for as long
  // as this component is mounted.
  const cancel = useBookingAction(
    () => bookingService.cancelBooking(id, t("portal.myBookings.cancel.reason")),
    {
      confirm: () =>
        dialog.confirm({
          title: t("portal.myBookings.cancel.title"),
          message: t("portal.myBookings.cancel.message", { title }),
          yes: t("portal.myBookings.cancel.yes"),
          no: t("portal.myBookings.cancel.no"),
          danger: true,
        }),
      done: "portal.myBookings.alerts.cancelled",
      failed: "portal.myBookings.alerts.cancelError",
    },
  );
  // A missing or zero `serviceId` leaves `onPress` undefined, so the card never opens a service
  // without an id.
  return (
    <BookingCard
      booking={booking}
      onPress={serviceId ? () => open("ServiceDetail", { serviceId }) : undefined}
      onChat={() => open("RoomChat", { roomId: String(chatRoomId), showSupportPrompt: false })}
      onAddToCalendar={addToCalendar}
      onCancel={cancel.run}
      isCanceling={cancel.isRunning}
    />
  );
}
