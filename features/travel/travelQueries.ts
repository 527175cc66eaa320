import { useQueryClient } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { findInLists } from "core/query/findInLists";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { SheltersPage } from "./shelterRecords";
import type { YatrasPage } from "./yatraRecords";
import { yatraService } from "./yatraService";

type UserId = number | undefined;

/** Query keys of trips and stays. */
export const travelKeys = {
  /** All trips, single and in lists. */
  yatras: (userId: UserId) => [userId, "yatras"] as const,
  /** A trip with all related data. */
  yatra: (userId: UserId, yatraId: number) => [userId, "yatras", yatraId] as const,
  /** All stays, single and in lists. */
  shelters: (userId: UserId) => [userId, "shelters"] as const,
  /** A stay with its reviews. */
  shelter: (userId: UserId, shelterId: number) => [userId, "shelters", shelterId] as const,
};

const limit = 20;

/** Always refetched: notifications lead here and announce a change. */
const alwaysFresh = { staleTime: 0 };

/** Runs the query even while offline, because the device may have a copy. */
const offlineFirst = { networkMode: "offlineFirst" } as const;

/** Trips that are open for joining. */
export function useYatrasQuery(search: string) {
  const userId = useUserId();
  const tradition = useTradition();
  const filters = { math: tradition, search: search || undefined, status: "open", page: 1, limit };
  const queryKey = [...travelKeys.yatras(userId), "open", tradition, search];
  return useRead({
    queryKey,
    queryFn: () => yatraService.getYatras(filters),
    placeholderData: keepWhileTyping(queryKey),
  });
}

/** Trips that the user organises or takes part in, including drafts. */
export function useMyYatras() {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatras(userId), "my"],
    queryFn: yatraService.getMyYatras,
    ...alwaysFresh,
    ...offlineFirst,
  });
}

export function useSheltersQuery(search: string) {
  const userId = useUserId();
  const tradition = useTradition();
  const filters = { math: tradition, search: search || undefined, page: 1, limit };
  const queryKey = [...travelKeys.shelters(userId), "all", tradition, search];
  return useRead({
    queryKey,
    queryFn: () => yatraService.getShelters(filters),
    placeholderData: keepWhileTyping(queryKey),
  });
}

/** A trip. Starts with the list's cached record. */
export function useYatra(yatraId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: travelKeys.yatra(userId, yatraId),
    queryFn: () => yatraService.getYatra(yatraId),
    placeholderData: () =>
      findInLists(cache, [...travelKeys.yatras(userId), "open"], ({ yatras }: YatrasPage) =>
        yatras.find(({ id }) => id === yatraId),
      ),
    ...alwaysFresh,
    ...offlineFirst,
  });
}

/** A stay. Starts with the list's cached record. */
export function useShelter(shelterId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: travelKeys.shelter(userId, shelterId),
    queryFn: () => yatraService.getShelter(shelterId),
    placeholderData: () =>
      findInLists(cache, [...travelKeys.shelters(userId), "all"], ({ shelters }: SheltersPage) =>
        shelters.find(({ id }) => id === shelterId),
      ),
    ...offlineFirst,
  });
}

/** The latest reviews. */
export function useShelterReviews(shelterId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.shelter(userId, shelterId), "reviews"],
    queryFn: () => yatraService.getShelterReviews(shelterId, 1, 3),
  });
}

/** The user's request to join a trip: `null` if there is none, undefined if unknown. */
export function useMyParticipation(yatraId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatra(userId, yatraId), "participation"],
    queryFn: () => yatraService.getMyParticipation(yatraId),
    ...alwaysFresh,
    ...offlineFirst,
  });
}

/** Requests that wait for an answer. Only readable by the trip's organiser and staff. */
export function usePendingParticipants(yatraId: number) {
  const userId = useUserId();
  return useRead({
    queryKey: [...travelKeys.yatra(userId, yatraId), "pending"],
    queryFn: () => yatraService.getPendingParticipants(yatraId),
    ...alwaysFresh,
  });
}
