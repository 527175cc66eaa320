import { useTradition } from "core/godMode/useTradition";
import { useNow } from "core/language/useFormat";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { type BookableService, servicesService, sortSeminars } from "features/services";
import type { Channel } from "../../channelRecords";
import { preacherKeys } from "../preacherQueries";

const shown = 8;

/** A preacher's services with fixed dates, the next one first. */
export function useSeminars({ ID, ownerId }: Channel) {
  const now = useNow();
  const tradition = useTradition();
  const query = useRead({
    queryKey: [...preacherKeys.seminars(useUserId(), ID), tradition],
    queryFn: () => readSeminars(ownerId, tradition),
    enabled: ownerId > 0,
  });
  return { query, seminars: query.data && sortSeminars(query.data, now).slice(0, shown) };
}

async function readSeminars(ownerId: number, tradition?: string): Promise<BookableService[]> {
  const { services } = await servicesService.getServices({ page: 1, limit: 80, math: tradition });
  const own = services.filter(
    ({ ownerId: owner, scheduleType }) =>
      owner === ownerId && (scheduleType === "fixed" || scheduleType === "live"),
  );
  return Promise.all(own.map(withDates));
}

/** Loads a service's dates if the list came without them. */
export async function withDates(service: BookableService): Promise<BookableService> {
  if (service.schedules.length > 0) return service;
  const schedules = await servicesService.getSchedules(service.id).catch((error) => {
    log.failure("Failed to load a seminar's dates:", error);
    return [];
  });
  return { ...service, schedules };
}
