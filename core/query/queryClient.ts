import {
  type InvalidateOptions,
  type InvalidateQueryFilters,
  type Query,
  QueryCache,
  QueryClient,
} from "@tanstack/react-query";
import { isClosed, isRefusal } from "core/api/failure";
import { log } from "core/log";

/**
 * A response requested before an invalidation may be outdated. It is shown, since there is nothing newer, and fetched
 * again.
 */
class Cache extends QueryClient {
  override async invalidateQueries(filters?: InvalidateQueryFilters, options?: InvalidateOptions) {
    const readings = this.getQueryCache().findAll({ ...filters, fetchStatus: "fetching" });
    const answers = readings.map(({ promise }) => promise);
    const renewed = super.invalidateQueries(filters, options);
    for (const [index, query] of readings.entries()) {
      const isRestarted = query.promise !== answers[index];
      if (isRestarted || options?.cancelRefetch === false) continue;
      const askAgain = () => {
        const asked = { queryKey: query.queryKey, exact: true, refetchType: filters?.refetchType };
        if (!query.state.isInvalidated) void super.invalidateQueries(asked);
      };
      answers[index]?.then(askAgain, () => {}); // a failed query is stale already
    }
    await renewed;
  }
}

/** Cache of everything read from the server. Each key contains the id of its user. Cleared when the account changes. */
export const queryClient = new Cache({
  queryCache: new QueryCache({ onError: noteFailure }),
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      gcTime: 600_000,
      retry: (failures, error) => failures < 2 && !isRefusal(error),
      refetchInterval: retryInterval,
      refetchOnWindowFocus: false,
    },
    // Mutations must never be sent later or twice without the user knowing.
    mutations: { networkMode: "always", retry: false },
  },
});

/** Phones often correct their clock by less. */
const tolerance = 10_000;
let latest = 0;
/** After the clock was set back, data would count as fresh until the old time is reached. */
queryClient.getQueryCache().subscribe(() => {
  const before = latest;
  latest = Date.now();
  if (latest < before - tolerance) void queryClient.invalidateQueries({ refetchType: "none" });
});

/**
 * `refetchInterval` that retries failed queries while their screen is visible, with increasing delays. So an outage of
 * a service doesn't leave a form without its data.
 */
export function retryInterval({ state }: Pick<Query<unknown>, "state">): number | false {
  const isMissing = state.status === "error" && state.data === undefined && !isRefusal(state.error);
  return isMissing && Math.min(10_000 * 2 ** (state.errorUpdateCount - 1), 120_000);
}

function noteFailure(error: unknown, query: Query<unknown, unknown, unknown>): void {
  // The user may have lost access, so the cached copy must not stay on screen.
  if (isClosed(error)) query.setState({ data: undefined, dataUpdatedAt: 0 });
  // Later parts of a key may contain search texts, which don't belong in the log.
  const subject = query.queryKey.find((part) => typeof part === "string");
  log.failure(`Reading "${subject}" failed:`, error);
}
