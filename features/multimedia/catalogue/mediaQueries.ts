import { keepPreviousData } from "@tanstack/react-query";
import { type TraditionFilter, useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";

type UserId = number | undefined;

/** Query keys of the user's own media. */
export const mediaKeys = {
  favorites: (userId: UserId) => [userId, "media", "favorites"] as const,
  /** Ids of the favourite tracks only, for the heart buttons. */
  hearts: (userId: UserId) => [userId, "media", "hearts"] as const,
  playlists: (userId: UserId) => [userId, "media", "playlists"] as const,
  playlist: (userId: UserId, playlistId: number) => [userId, "media", "playlist", playlistId] as const,
};

interface Reading<Data> {
  /** Part of the query key, for example "radio". */
  name: string;
  /** Filter values. While a new filter is loading, the previous result is shown. */
  filter?: object;
  read: (of: TraditionFilter) => Promise<Data>;
}

/** Query for the media catalogue, which depends on the language and on god mode's tradition. */
export function useCatalogue<Data>({ name, filter = {}, read }: Reading<Data>) {
  const userId = useUserId();
  const { language } = useTranslation();
  const tradition = useTradition();
  const query = useRead({
    queryKey: [userId, "media", "catalogue", name, language, tradition, filter],
    queryFn: () => read({ math: tradition }),
    placeholderData: keepPreviousData,
  });
  // While offline, the previous filter's result would stay for long: show the loading state instead.
  const isWaiting = query.isPlaceholderData && query.fetchStatus === "paused";
  return {
    ...query,
    data: isWaiting ? undefined : query.data,
    isPending: query.isPending || isWaiting,
  };
}
