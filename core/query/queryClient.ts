import { QueryClient } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";

/** What screens have read from the server, under keys that name whose it is. Emptied when the account changes. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      gcTime: 600_000,
      retry: (failures, error) => failures < 2 && !isRefusal(error),
      refetchOnWindowFocus: false,
    },
    // Nothing that people do may go out later or twice by itself.
    mutations: { networkMode: "always", retry: false },
  },
});

/** "You may not" and "there is no such thing" stay true when asked again. */
function isRefusal(error: unknown): boolean {
  return (
    error instanceof ApiFailure && error.status !== undefined && error.status >= 400 && error.status < 500
  );
}
