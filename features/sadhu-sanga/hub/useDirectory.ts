import { keepPreviousData } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { channelService } from "features/channels";
import { useEffect, useState } from "react";
import { sangaKeys } from "../sangaQueries";

export interface Filters {
  search: string;
  city: string;
  language: string;
  topic: string;
}

export const noFilters: Filters = { search: "", city: "", language: "", topic: "" };

/** One question for a word that is typed, and not one for each letter. */
const pause = 350;

/** The preachers whom somebody is looking for, and three whom they may like. */
export function useDirectory(filters: Filters) {
  const userId = useUserId();
  const { language } = useTranslation();
  const [settled, setSettled] = useState<Filters>();
  useEffect(() => {
    const timer = setTimeout(setSettled, pause, filters);
    return () => clearTimeout(timer);
  }, [filters]);

  const asked = settled ?? filters;
  const wanted = Object.fromEntries(
    Object.entries(asked).flatMap(([name, value]) => (value.trim() ? [[name, value.trim()]] : [])),
  );
  const key = [...sangaKeys.preachers(userId), language, wanted];
  const shared = { enabled: settled !== undefined, placeholderData: keepPreviousData };
  const directory = useRead({
    queryKey: [...key, "all"],
    queryFn: () => channelService.getChannels({ ...wanted, page: 1, limit: 60, sadhuSanga: true }),
    ...shared,
  });
  const recommended = useRead({
    queryKey: [...key, "recommended"],
    queryFn: () => channelService.getSadhuSangaRecommendations({ ...wanted, limit: 3 }),
    ...shared,
  });
  return { directory, recommended };
}
