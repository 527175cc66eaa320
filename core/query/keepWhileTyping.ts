import type { QueryKey } from "@tanstack/react-query";

/**
 * For lists in which somebody types what they look for, which stands last in the key: what was found stays until the answer to
 * the next letters is here. Whatever else changes begins anew. `placeholderData: keepWhileTyping(queryKey)`
 */
export const keepWhileTyping =
  (queryKey: QueryKey) =>
  <Data>(found: Data | undefined, before?: { queryKey: QueryKey }): Data | undefined =>
    before && isSamePlace(before.queryKey, queryKey) ? found : undefined;

const isSamePlace = (one: QueryKey, other: QueryKey) =>
  JSON.stringify(one.slice(0, -1)) === JSON.stringify(other.slice(0, -1));
