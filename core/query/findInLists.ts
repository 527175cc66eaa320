import type { InfiniteData, QueryClient, QueryKey } from "@tanstack/react-query";

/**
 * Finds a record in the lists that were read before: the placeholder of its page until that is read.
 * `find` searches one page of a list.
 */
export function findInLists<Page, Item>(
  cache: QueryClient,
  queryKey: QueryKey,
  find: (page: Page) => Item | undefined,
): Item | undefined {
  const isPaged = (list: Page | InfiniteData<Page>): list is InfiniteData<Page> =>
    Array.isArray((list as InfiniteData<Page>).pages);
  for (const [, list] of cache.getQueriesData<Page | InfiniteData<Page>>({ queryKey })) {
    const pages = list ? (isPaged(list) ? list.pages : [list]) : [];
    for (const page of pages) {
      const found = find(page);
      if (found) return found;
    }
  }
}
