import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import type { ZevoBootstrap } from "./records/bootstrap";
import { getZevoBootstrap, getZevoMatch } from "./zevoClient";

type UserId = number | undefined;

export const zevoKeys = {
  /** All data outside of a match, in every language. Invalidated by each action of the player. */
  bootstrap: (userId: UserId) => [userId, "zevo", "bootstrap"] as const,
  /** The last state of a match, with which the next screen starts. */
  match: (userId: UserId, matchCode: string, language: Language) =>
    [userId, "zevo", "match", matchCode, language] as const,
};

/** Shows the cached data first, and always refetches them. */
export const bootstrapQuery = (userId: UserId, language: Language) =>
  queryOptions({
    queryKey: [...zevoKeys.bootstrap(userId), language],
    queryFn: () => getZevoBootstrap(language),
    staleTime: 0,
  });

export const matchQuery = (userId: UserId, matchCode: string, language: Language) =>
  queryOptions({
    queryKey: zevoKeys.match(userId, matchCode, language),
    queryFn: () => getZevoMatch(matchCode, language),
    staleTime: 0,
  });

/** Removes a finished match from the cached data, so that the player isn't sent back to it before the next refetch. */
export function forgetMatch(cache: QueryClient, userId: UserId, matchCode: string): void {
  cache.setQueriesData<ZevoBootstrap>(
    { queryKey: zevoKeys.bootstrap(userId) },
    (known) => known && { ...known, openMatches: known.openMatches.filter(({ code }) => code !== matchCode) },
  );
}
