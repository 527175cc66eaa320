import { useQueryClient } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { SheltersPage } from "./shelterRecords";
import type { YatrasPage } from "./yatraRecords";
import { yatraService } from "./yatraService";

type UserId = number | undefined;

/** Under which keys trips and stays are kept, for those who change them. */
export const travelKeys = {
  /** Every trip, alone and in lists. */
  yatras: (userId: UserId) => [userId, "yatras"] as const,
  /** One trip, with all that belongs to it. */
  yatra: (userId: UserId, yatraId: number) => [userId, "yatras", yatraId] as const,
  /** Every stay, alone and in lists. */
  shelters: (userId: UserId) => [userId, "shelters"] as const,
  /** One stay, with its reviews. */
  shelter: (userId: UserId, shelterId: number) => [userId, "shelters", shelterId] as const,
};

const limit = 20;

/** Notices tell people that something has happened, and lead to the trip: what they find there has to be new. */
const news = { staleTime: 0 };

/** Reads without a line, too: the device has a copy. */
const onTheRoad = { networkMode: "offlineFirst" } as const;

/** The trips that people can still join. */
export function useYatrasQuery(search: string) {
  const userId = useUserId();
  const math = useTradition();
  const filters = { math, search: search || undefined, status: "open", page: 1, limit };
  const queryKey = [...travelKeys.yatras(userId), "open", math, search];
  return useRead({
    queryKey,
    queryFn: () => yatraService.getYatras(filters),
    placeholderData: keepWhileTyping(queryKey),
  });
}

/** The trips that somebody leads or goes on, drafts too. */
export function useMyYatras() {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatras(userId), "my"],
    queryFn: yatraService.getMyYatras,
    ...news,
    ...onTheRoad,
  });
}

export function useSheltersQuery(search: string) {
  const userId = useUserId();
  const math = useTradition();
  const filters = { math, search: search || undefined, page: 1, limit };
  const queryKey = [...travelKeys.shelters(userId), "all", math, search];
  return useRead({
    queryKey,
    queryFn: () => yatraService.getShelters(filters),
    placeholderData: keepWhileTyping(queryKey),
  });
}

/** One trip. Whoever comes from the list sees at once what stood there. */
export function useYatra(yatraId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: travelKeys.yatra(userId, yatraId),
    queryFn: () => yatraService.getYatra(yatraId),
    placeholderData: () =>
      cache
        .getQueriesData<YatrasPage>({ queryKey: [...travelKeys.yatras(userId), "open"] })
        .flatMap(([, page]) => page?.yatras ?? [])
        .find(({ id }) => id === yatraId),
    ...news,
    ...onTheRoad,
  });
}

/** One stay, at once for whoever comes from the list. */
export function useShelter(shelterId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: travelKeys.shelter(userId, shelterId),
    queryFn: () => yatraService.getShelter(shelterId),
    placeholderData: () =>
      cache
        .getQueriesData<SheltersPage>({ queryKey: [...travelKeys.shelters(userId), "all"] })
        .flatMap(([, page]) => page?.shelters ?? [])
        .find(({ id }) => id === shelterId),
    ...onTheRoad,
  });
}

/** What its latest guests say. */
export function useShelterReviews(shelterId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.shelter(userId, shelterId), "reviews"],
    queryFn: () => yatraService.getShelterReviews(shelterId, 1, 3),
  });
}

/** What became of one's own wish to come along: `null` where there is none, nothing while that isn't known. */
export function useMyParticipation(yatraId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatra(userId, yatraId), "participation"],
    queryFn: () => yatraService.getMyParticipation(yatraId),
    ...news,
    ...onTheRoad,
  });
}

/** Who waits for an answer: for those alone who look after the trip. */
export function usePendingParticipants(yatraId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatra(userId, yatraId), "pending"],
    queryFn: () => yatraService.getPendingParticipants(yatraId),
    ...news,
  });
}
