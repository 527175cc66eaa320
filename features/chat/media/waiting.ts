import { queryOptions, useQuery } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import type { Pair } from "../state/directMessages";
import type { MediaAttachment } from "./MediaSending";

/** What hasn't been sent, or couldn't be, waits in its composer until the app is closed. */
const waitingQuery = ({ userId, peerId }: Partial<Pair>) =>
  queryOptions({
    queryKey: [userId, "waitingMedia", peerId],
    queryFn: (): MediaAttachment[] => [],
    initialData: [],
    staleTime: "static",
    gcTime: Number.POSITIVE_INFINITY,
  });

export const useWaitingMedia = (pair: Partial<Pair>): MediaAttachment[] => useQuery(waitingQuery(pair)).data;

export function keepMedia(pair: Pair, attachment: MediaAttachment): void {
  queryClient.setQueryData(waitingQuery(pair).queryKey, (items = []) => [...items, attachment]);
}

/** Takes it out of the composer, unless a hasty first press has done so. */
export function takeMedia(pair: Pair, { uri }: MediaAttachment): MediaAttachment | undefined {
  const { queryKey } = waitingQuery(pair);
  const items = queryClient.getQueryData(queryKey) ?? [];
  queryClient.setQueryData(
    queryKey,
    items.filter((item) => item.uri !== uri),
  );
  return items.find((item) => item.uri === uri);
}
