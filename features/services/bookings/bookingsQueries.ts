import { queryOptions } from "@tanstack/react-query";
import { log } from "core/log";
import { servicesKeys } from "../servicesQueries";
import type { BookingsPage } from "./bookingRecords";
import { bookingService } from "./bookingService";
import { type BookingTab, describeTab } from "./mine/bookingTabs";

type UserId = number | undefined;

/** The other side moves them on, so each visit asks again. */
const fresh = { staleTime: 0 };

/** What somebody has booked. */
export const myBookingsQuery = (userId: UserId, tab: BookingTab) =>
  queryOptions({
    queryKey: [...servicesKeys.bookings(userId), "mine", tab],
    queryFn: () =>
      read(
        bookingService.getMyBookings({ limit: 50, ...describeTab(tab, Date.now()) }),
        "[MyBookings] Failed to load bookings (expected if none/unauthorized):",
      ),
    ...fresh,
  });

export const incomingTabs = ["pending", "confirmed", "all"] as const;
export type IncomingTab = (typeof incomingTabs)[number];

/** What others have booked with somebody. */
export const incomingBookingsQuery = (userId: UserId, tab: IncomingTab) =>
  queryOptions({
    queryKey: [...servicesKeys.bookings(userId), "incoming", tab],
    queryFn: () =>
      read(
        bookingService.getIncomingBookings({ limit: 100, status: tab === "all" ? undefined : tab }),
        "[IncomingBookings] Failed to load:",
      ),
    ...fresh,
  });

async function read(request: Promise<BookingsPage>, failed: string): Promise<BookingsPage> {
  try {
    return await request;
  } catch (error) {
    log.failure(failed, error);
    throw error;
  }
}
