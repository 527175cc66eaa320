/*
 * Reads services and, if asked, the preachers' channels, keeps the seminars and adds their dates.
 * The hook caches that list and sorts it by the current time.
 */
import { type TraditionFilter, useTradition } from "core/godMode/useTradition";
import { useNow } from "core/language/useFormat";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { channelService, withDates } from "features/channels";
import {
  type BookableService,
  isSeminar,
  servicesService,
  sortSeminars,
  type UpcomingSeminar,
} from "features/services";
import { sangaKeys } from "../sangaQueries";

interface Choice {
  language?: string;
  /** Only seminars offered by preachers of this section. */
  ofPreachers?: boolean;
  /** Number of services to consider, in the server's order. */
  max: number;
}

/** Services with fixed dates, the next one first. */
export function useSeminars(choice: Choice) {
  const now = useNow();
  // Serves as both request and part of the query key, so each combination of choices has its own
  // cached result.
  const wanted = { ...choice, math: useTradition() };
  const query = useRead({
    queryKey: [...sangaKeys.seminars(useUserId()), wanted],
    queryFn: () => readSeminars(wanted),
  });
  // Sorted outside the query, so the order can follow `now` without another request. Undefined
  // until loaded.
  return { query, seminars: query.data && sortSeminars(query.data, now) };
}

async function readSeminars({
  language,
  ofPreachers,
  max,
  math,
}: Choice & TraditionFilter): Promise<BookableService[]> {
  const [{ services }, preachers] = await Promise.all([
    servicesService.getServices({ page: 1, limit: 50, language, math }),
    ofPreachers ? channelService.getChannels({ page: 1, limit: 200, sadhuSanga: true }) : [],
  ]);
  // An empty set means no check of owners, as when `ofPreachers` isn't set.
  const owners = new Set(preachers.map(({ ownerId }) => ownerId));
  const seminars = services.filter(
    (service) => isSeminar(service) && (owners.size === 0 || owners.has(service.ownerId)),
  );
  // Cut before `withDates`, so at most `max` services go through it. These are the first in the
  // server's order, not the soonest.
  return Promise.all(seminars.slice(0, max).map(withDates));
}

export const isOffline = ({ channel }: Pick<BookableService, "channel">): boolean => channel === "offline";

export const hasDate = ({ nextAt }: UpcomingSeminar): boolean => nextAt !== undefined;
