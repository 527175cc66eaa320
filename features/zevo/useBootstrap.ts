import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { bootstrapQuery } from "./zevoQueries";

/** What the game shows outside a match: at once as it was last known, then as it is. */
export function useBootstrap() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const { data, error, isFetchedAfterMount, refetch } = useRead(bootstrapQuery(userId, language));
  return {
    bootstrap: data,
    /** Whether it was read since the screen opened. */
    isFresh: isFetchedAfterMount,
    problem: error ? failureText(error, t, t("common.error")) : undefined,
    refetch,
  };
}
