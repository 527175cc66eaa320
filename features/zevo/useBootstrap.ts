import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { bootstrapQuery } from "./zevoQueries";

/** What the game shows outside a match: at once as it was last known, then as it is. */
export function useBootstrap() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const { data, error, isFetching, isFetchedAfterMount, refetch } = useRead(bootstrapQuery(userId, language));
  return {
    bootstrap: data,
    isLoading: isFetching && !data,
    /** Whether it is newer than the screen. */
    isFresh: isFetchedAfterMount,
    problem: error ? failureText(error, t, t("common.error")) : undefined,
    refetch,
  };
}
