import { writeDay } from "core/language/formats";
import type { Booking, BookingStatus } from "../bookingRecords";
import { isBookingAhead, isBookingPast } from "../bookingTimes";

export const bookingTabs = ["all", "upcoming", "past", "cancelled"] as const;
export type BookingTab = (typeof bookingTabs)[number];

/** The server's filter for a tab. */
export function describeTab(tab: BookingTab, now: number): { status?: BookingStatus; dateFrom?: string } {
  // The earlier of the local date and the UTC date, so that today's bookings are included in every timezone.
  const [today] = [writeDay(new Date(now)), new Date(now).toISOString().slice(0, 10)].sort();
  const requests = {
    all: {},
    // The server can't filter these by status, because providers often update it late. `isInTab` decides.
    upcoming: { dateFrom: today },
    past: {},
    cancelled: { status: "cancelled" },
  } as const;
  return requests[tab];
}

/** Whether a loaded booking belongs in the tab at this moment. */
export function isInTab(tab: BookingTab, booking: Booking, now: number): boolean {
  const { status } = booking;
  if (tab === "upcoming")
    return (status === "confirmed" || status === "pending") && isBookingAhead(booking, now);
  if (tab === "past")
    return status === "completed" || (status === "confirmed" && isBookingPast(booking, now));
  return true;
}
