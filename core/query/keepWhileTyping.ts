import type { QueryKey } from "@tanstack/react-query";

/**
 * Keeps showing the previous search results while the next ones load: `placeholderData: keepWhileTyping(queryKey)`. The
 * search text must be the last part of the key; a change of any other part starts with an empty list.
 */
export const keepWhileTyping =
  (queryKey: QueryKey) =>
  <Data>(found: Data | undefined, before?: { queryKey: QueryKey }): Data | undefined =>
    before && isSamePlace(before.queryKey, queryKey) ? found : undefined;

const isSamePlace = (one: QueryKey, other: QueryKey) =>
  JSON.stringify(one.slice(0, -1)) === JSON.stringify(other.slice(0, -1));
