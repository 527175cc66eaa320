import { type InfiniteData, infiniteQueryOptions } from "@tanstack/react-query";
import { servicesKeys } from "../servicesQueries";
import type { BookingsPage } from "./bookingRecords";
import { bookingService } from "./bookingService";
import { type BookingTab, describeTab } from "./mine/bookingTabs";

type UserId = number | undefined;

/**
 * The server doesn't page bookings, so loading more raises the limit. Always refetched, because the other side
 * changes them.
 */
const pages = {
  initialPageParam: 50,
  getNextPageParam: ({ bookings, total }: BookingsPage, _: unknown, limit: number) =>
    bookings.length < total ? limit + 50 : undefined,
  select: ({ pages }: InfiniteData<BookingsPage>) => pages.at(-1),
  staleTime: 0,
};

/** The user's own bookings. */
export const myBookingsQuery = (userId: UserId, tab: BookingTab) =>
  infiniteQueryOptions({
    queryKey: [...servicesKeys.bookings(userId), "mine", tab],
    queryFn: ({ pageParam: limit }) =>
      bookingService.getMyBookings({ limit, ...describeTab(tab, Date.now()) }),
    ...pages,
  });

export const incomingTabs = ["pending", "confirmed", "all"] as const;
export type IncomingTab = (typeof incomingTabs)[number];

/** Bookings of the user's services by clients. */
export const incomingBookingsQuery = (userId: UserId, tab: IncomingTab) =>
  infiniteQueryOptions({
    queryKey: [...servicesKeys.bookings(userId), "incoming", tab],
    queryFn: ({ pageParam: limit }) =>
      bookingService.getIncomingBookings({ limit, status: tab === "all" ? undefined : tab }),
    ...pages,
  });
