import { writeDay } from "core/language/formats";
import type { Booking, BookingStatus } from "../bookingRecords";
import { isBookingAhead, isBookingPast } from "../bookingTimes";

export const bookingTabs = ["all", "upcoming", "past", "cancelled"] as const;
export type BookingTab = (typeof bookingTabs)[number];

/** What the server is asked for. */
export function describeTab(tab: BookingTab, now: number): { status?: BookingStatus; dateFrom?: string } {
  // By the calendars here and in Greenwich: where one is a day behind, that day counts too.
  const [today] = [writeDay(new Date(now)), new Date(now).toISOString().slice(0, 10)].sort();
  const requests = {
    all: {},
    // Providers may answer late, and close late what took place: `isInTab` decides.
    upcoming: { dateFrom: today },
    past: {},
    cancelled: { status: "cancelled" },
  } as const;
  return requests[tab];
}

/** Whether a booking that the server gave belongs there at this moment. */
export function isInTab(tab: BookingTab, booking: Booking, now: number): boolean {
  const { status } = booking;
  if (tab === "upcoming")
    return (status === "confirmed" || status === "pending") && isBookingAhead(booking, now);
  if (tab === "past")
    return status === "completed" || (status === "confirmed" && isBookingPast(booking, now));
  return true;
}
