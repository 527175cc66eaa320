import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { bootstrapQuery } from "./zevoQueries";

/** Query for the data that the game shows outside of a match. Starts with the cached ones. */
export function useBootstrap() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const { data, error, isFetchedAfterMount, refetch } = useRead(bootstrapQuery(userId, language));
  return {
    bootstrap: data,
    /** Whether they have been fetched since the screen opened. */
    isFresh: isFetchedAfterMount,
    problem: error ? failureText(error, t, t("common.error")) : undefined,
    refetch,
  };
}
