import { queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import { getZevoBootstrap } from "./zevoClient";

type UserId = number | undefined;

export const zevoKeys = {
  /** All that the player has and sees outside a match, in every language: whatever they do in the game changes it. */
  bootstrap: (userId: UserId) => [userId, "zevo", "bootstrap"] as const,
};

/** Shown at once from what was read last, and read again at each look: others wait, and matches end. */
export const bootstrapQuery = (userId: UserId, language: Language) =>
  queryOptions({
    queryKey: [...zevoKeys.bootstrap(userId), language],
    queryFn: () => getZevoBootstrap(language),
    staleTime: 0,
  });
