import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import type { ZevoBootstrap } from "./records/bootstrap";
import { getZevoBootstrap, getZevoMatch } from "./zevoClient";

type UserId = number | undefined;

export const zevoKeys = {
  /** All that the player has and sees outside a match, in every language: whatever they do in the game changes it. */
  bootstrap: (userId: UserId) => [userId, "zevo", "bootstrap"] as const,
  /** As it was last seen, so that the next screen begins with it. */
  match: (userId: UserId, matchCode: string, language: Language) =>
    [userId, "zevo", "match", matchCode, language] as const,
};

/** Shown at once from what was read last, and read again at each look: others wait, and matches end. */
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

/** Nobody should be led back into a match that is over, until the news has come from the server. */
export function forgetMatch(cache: QueryClient, userId: UserId, matchCode: string): void {
  cache.setQueriesData<ZevoBootstrap>(
    { queryKey: zevoKeys.bootstrap(userId) },
    (known) => known && { ...known, openMatches: known.openMatches.filter(({ code }) => code !== matchCode) },
  );
}
