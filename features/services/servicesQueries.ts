import { useQueryClient } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { findInLists } from "core/query/findInLists";
import { countedPages, useRead, useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { ServicesPage } from "./serviceRecords";
import { servicesService } from "./servicesService";

type UserId = number | undefined;

/** Query keys of the services area. */
export const servicesKeys = {
  all: (userId: UserId) => [userId, "services"] as const,
  catalogue: (userId: UserId) => [userId, "services", "catalogue"] as const,
  service: (userId: UserId, serviceId: number) => [userId, "services", "service", serviceId] as const,
  slots: (userId: UserId, serviceId: number) => [userId, "services", "slots", serviceId] as const,
  mine: (userId: UserId) => [userId, "services", "mine"] as const,
  /** Bookings made by the user, and bookings of the user's services. */
  bookings: (userId: UserId) => [userId, "bookings"] as const,
};

/** The paged catalogue. */
export function useServicesFeedQuery({ category, search }: { category: string; search: string }) {
  const userId = useUserId();
  const filters = {
    math: useTradition(),
    category: category === "all" ? undefined : category,
    search: search.trim(),
  };
  return useReadPages({
    queryKey: [...servicesKeys.catalogue(userId), filters],
    queryFn: ({ pageParam: page }) => servicesService.getServices({ ...filters, page, limit: 20 }),
    ...countedPages,
    select: ({ pages }) => pages.flatMap(({ services }) => services),
  });
}

/** A service. Starts with the catalogue's cached record. */
export function useService(serviceId: number) {
  const userId = useUserId();
  const { language } = useTranslation();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...servicesKeys.service(userId, serviceId), language],
    queryFn: () => servicesService.getServiceById(serviceId),
    placeholderData: () =>
      findInLists(cache, servicesKeys.catalogue(userId), ({ services }: ServicesPage) =>
        services.find(({ id }) => id === serviceId),
      ),
    enabled: serviceId > 0,
  });
}

const day = 24 * 3_600_000;

/** Free times of the next 30 days, or up to a later date, in one request. */
export function useSlots(serviceId: number, until = 0) {
  const userId = useUserId();
  const [from, to] = readSpan(useNow(), until);
  return useRead({
    queryKey: [...servicesKeys.slots(userId, serviceId), from, to],
    queryFn: () => servicesService.getSlotsForRange(serviceId, from, to),
  });
}

/** From the earlier to the later of the local date and the UTC date, so that the span covers every timezone. */
function readSpan(now: number, until = 0): [from: string, to: string] {
  const days = (at: Date) => [writeDay(at), at.toISOString().slice(0, 10)].sort() as [string, string];
  const [from] = days(new Date(now));
  const [, to] = days(new Date(Math.max(now + 30 * day, until)));
  return [from, to];
}
