import { queryOptions } from "@tanstack/react-query";
import { servicesKeys } from "../servicesQueries";
import { bookingService } from "./bookingService";
import { type BookingTab, describeTab } from "./mine/bookingTabs";

type UserId = number | undefined;

/** The other side moves them on, so each visit asks again. */
const fresh = { staleTime: 0 };

/** What somebody has booked. */
export const myBookingsQuery = (userId: UserId, tab: BookingTab) =>
  queryOptions({
    queryKey: [...servicesKeys.bookings(userId), "mine", tab],
    queryFn: () => bookingService.getMyBookings({ limit: 50, ...describeTab(tab, Date.now()) }),
    ...fresh,
  });

export const incomingTabs = ["pending", "confirmed", "all"] as const;
export type IncomingTab = (typeof incomingTabs)[number];

/** What others have booked with somebody. */
export const incomingBookingsQuery = (userId: UserId, tab: IncomingTab) =>
  queryOptions({
    queryKey: [...servicesKeys.bookings(userId), "incoming", tab],
    queryFn: () =>
      bookingService.getIncomingBookings({ limit: 100, status: tab === "all" ? undefined : tab }),
    ...fresh,
  });
