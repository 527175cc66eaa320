import { infiniteQueryOptions } from "@tanstack/react-query";
import { writeDay } from "core/language/formats";
import { servicesKeys } from "../servicesQueries";
import type { BookingsPage } from "./bookingRecords";
import { bookingService } from "./bookingService";
import { type BookingTab, describeTab } from "./mine/bookingTabs";

type UserId = number | undefined;

/** Each page begins after the last booking of the one before, as the other side moves them on. So each visit asks again. */
const pages = {
  initialPageParam: undefined as number | undefined,
  getNextPageParam: ({ bookings, total }: BookingsPage) =>
    bookings.length < total ? bookings.at(-1)?.id : undefined,
  staleTime: 0,
};

/** What somebody has booked. */
export const myBookingsQuery = (userId: UserId, tab: BookingTab) =>
  infiniteQueryOptions({
    queryKey: [...servicesKeys.bookings(userId), "mine", tab],
    queryFn: ({ pageParam: after }) =>
      bookingService.getMyBookings({ limit: 50, after, ...describeTab(tab, Date.now()) }),
    ...pages,
  });

export const incomingTabs = ["pending", "confirmed", "all"] as const;
export type IncomingTab = (typeof incomingTabs)[number];

/** For so long a session can still be closed. */
const timeToClose = 4 * 24 * 3_600_000;

/** What others have booked with somebody. */
export const incomingBookingsQuery = (userId: UserId, tab: IncomingTab) =>
  infiniteQueryOptions({
    queryKey: [...servicesKeys.bookings(userId), "incoming", tab],
    queryFn: ({ pageParam: after }) => {
      if (tab === "all") return bookingService.getIncomingBookings({ limit: 50, after });
      const dateFrom = writeDay(new Date(Date.now() - timeToClose));
      return bookingService.getIncomingBookings({ limit: 50, after, status: tab, dateFrom });
    },
    ...pages,
  });
