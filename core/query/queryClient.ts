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
 * An answer that was on its way before something changed would pass for the newest. It is shown, since nothing better is
 * there, and asked for again.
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
      answers[index]?.then(askAgain, () => {}); // what has failed is known to be old
    }
    await renewed;
  }
}

/** What screens have read from the server, under keys that name whose it is. Emptied when the account changes. */
export const queryClient = new Cache({
  queryCache: new QueryCache({ onError: noteFailure }),
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      gcTime: 600_000,
      retry: (failures, error) => failures < 2 && !isRefusal(error),
      refetchInterval: askForMissing,
      refetchOnWindowFocus: false,
    },
    // Nothing that people do may go out later or twice by itself.
    mutations: { networkMode: "always", retry: false },
  },
});

/**
 * What could not be read at first is asked for again by itself while somebody looks at the screen, less and less often: a
 * service that was away for a moment leaves nothing missing for as long as a form is open.
 */
export function askForMissing({ state }: Pick<Query<unknown>, "state">): number | false {
  const isMissing = state.status === "error" && state.data === undefined && !isRefusal(state.error);
  return isMissing && Math.min(10_000 * 2 ** (state.errorUpdateCount - 1), 120_000);
}

function noteFailure(error: unknown, query: Query<unknown, unknown, unknown>): void {
  // The user may no longer read it, so the cached copy must not stay on screen.
  if (isClosed(error)) query.setState({ data: undefined, dataUpdatedAt: 0 });
  // Later parts of a key may hold search words, which don't belong in the log.
  const subject = query.queryKey.find((part) => typeof part === "string");
  log.failure(`Reading "${subject}" failed:`, error);
}
