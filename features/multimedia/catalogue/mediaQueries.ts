import { keepPreviousData } from "@tanstack/react-query";
import { type TraditionFilter, useTradition } from "core/godMode/useTradition";

import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";

type UserId = number | undefined;

/** Under which keys people's own media are kept, for those who change them. */
export const mediaKeys = {
  favorites: (userId: UserId) => [userId, "media", "favorites"] as const,
  /** Only which tracks they are, for the hearts. */
  hearts: (userId: UserId) => [userId, "media", "hearts"] as const,
  playlists: (userId: UserId) => [userId, "media", "playlists"] as const,
  playlist: (userId: UserId, playlistId: number) => [userId, "media", "playlist", playlistId] as const,
};

interface Reading<Data> {
  /** What is read: "radio". */
  name: string;
  /** What narrows it. Until the answer comes, the last one stays. */
  filter?: object;
  read: (of: TraditionFilter) => Promise<Data>;
}

/** Reads from the catalogue, which speaks the reader's language and follows god mode. */
export function useCatalogue<Data>({ name, filter = {}, read }: Reading<Data>) {
  const userId = useUserId();
  const { language } = useTranslation();
  const math = useTradition();
  const query = useRead({
    queryKey: [userId, "media", "catalogue", name, language, math, filter],
    queryFn: () => read({ math }),
    placeholderData: keepPreviousData,
  });
  // Without a line the answer won't come soon: that has to be said in place of the last one.
  const isWaiting = query.isPlaceholderData && query.fetchStatus === "paused";
  return {
    ...query,
    data: isWaiting ? undefined : query.data,
    isPending: query.isPending || isWaiting,
  };
}
