/*
 * Fetches a booking's calendar text and hands it to `share` under a translated title, with
 * failures shown as the calendar error message.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import type { Booking } from "./bookingRecords";
import { bookingService } from "./bookingService";

/** Exports a booking to the device's calendar as an iCalendar file. */
export function useCalendarExport({ id, service: { title } }: Booking) {
  const { t } = useTranslation();
  return useAction(
    async () => {
      // Awaited before sharing, so a failed request goes to `onFailure` and nothing is shared.
      const message = await bookingService.exportBookingCalendarIcs(id);
      // An empty title also takes the fallback text.
      const name = title
        ? t("portal.myBookings.calendar.shareTitle", { title })
        : t("portal.myBookings.calendar.fallbackTitle");
      return share({ title: name, message });
    },
    { onFailure: (error) => showFailure(error, "portal.myBookings.alerts.calendarError") },
  );
}
