/*
 * Reads the directory and the recommendations for the same filters as two separate queries. Both
 * keep their previous data while new filters load, so callers have to check `isPlaceholderData`.
 */
import { keepPreviousData } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { channelService } from "features/channels";
import { sangaKeys } from "../sangaQueries";

export interface Filters {
  search: string;
  city: string;
  language: string;
  topic: string;
}

/**
 * Empty strings mean "not set"; `useDirectory` drops them from the request.
 */
export const noFilters: Filters = { search: "", city: "", language: "", topic: "" };

/** Preachers that match the filters, and three recommendations. */
export function useDirectory(filters: Filters) {
  const userId = useUserId();
  const { language } = useTranslation();
  // With just the city set to "Pune" this gives `{ city: "Pune" }`.
  const wanted = Object.fromEntries(Object.entries(filters).filter(([, value]) => value !== ""));
  // User, language and filters are all in the key, so a change in one of them reads anew. The last
  // part, "all" or "recommended", keeps the two results apart.
  const key = [...sangaKeys.preachers(userId), language, wanted];
  const directory = useRead({
    queryKey: [...key, "all"],
    queryFn: () => channelService.getChannels({ ...wanted, page: 1, limit: 60, sadhuSanga: true }),
    placeholderData: keepPreviousData,
  });
  usePolling(directory.refetch); // broadcasts start while the screen is open
  const recommended = useRead({
    queryKey: [...key, "recommended"],
    queryFn: () => channelService.getSadhuSangaRecommendations({ ...wanted, limit: 3 }),
    placeholderData: keepPreviousData,
  });
  return { directory, recommended };
}
