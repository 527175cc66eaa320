import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { channelService, channelsKeys } from "features/channels";

type UserId = number | undefined;

/** Query keys of the preachers' section. Invalidating all channels refreshes `preachers` and `facets` too. */
export const sangaKeys = {
  preachers: (userId: UserId) => [...channelsKeys.all(userId), "preachers"] as const,
  facets: (userId: UserId) => [...channelsKeys.all(userId), "facets"] as const,
  reminders: (userId: UserId) => [userId, "sadhuSanga", "reminders"] as const,
  seminars: (userId: UserId) => [userId, "sadhuSanga", "seminars"] as const,
  archive: (userId: UserId) => [userId, "sadhuSanga", "archive"] as const,
  figures: (userId: UserId) => [userId, "sadhuSanga", "figures"] as const,
};

/** Available cities, languages and topics for the filters. */
export const useFacets = () =>
  useRead({ queryKey: sangaKeys.facets(useUserId()), queryFn: channelService.getSadhuSangaFacets });
