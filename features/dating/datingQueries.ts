/*
 * Defines key, loading function and conditions of each query in one place, so that components
 * using the same data share a cache entry. The keys extend those of `datingKeys`, and TanStack
 * Query matches by prefix, so invalidating `datingKeys.all` reaches them too. Without a user id
 * the queries stay disabled.
 */
import { queryOptions } from "@tanstack/react-query";
import { datingKeys } from "./datingKeys";
import type { CandidateFilters } from "./datingRecords";
import { datingService } from "./datingService";

type UserId = number | undefined;

export const candidatesQuery = (userId: UserId, tradition: string | undefined, filters: CandidateFilters) =>
  queryOptions({
    queryKey: [...datingKeys.all(userId), "candidates", tradition, filters],
    // The cast relies on `enabled`, which keeps the query from running by itself without an id.
    // Tradition and filters are part of the key, so each combination is cached separately.
    queryFn: () => datingService.getCandidates({ userId: userId as number, math: tradition, ...filters }),
    enabled: userId !== undefined,
  });

/** Also counts the profiles in the user's own city. */
export const statsQuery = (userId: UserId, tradition: string | undefined, city?: string) =>
  queryOptions({
    queryKey: [...datingKeys.all(userId), "stats", tradition, city],
    queryFn: () => datingService.getStats({ math: tradition, city }),
    enabled: userId !== undefined,
  });

export const citiesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...datingKeys.all(userId), "cities"],
    queryFn: datingService.getCities,
    enabled: userId !== undefined,
  });

/** Reloaded whenever the screen is seen. */
export const approvalCountQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...datingKeys.requests(userId), "count"],
    queryFn: datingService.countApprovalRequests,
    enabled: userId !== undefined,
    staleTime: 0,
  });

export const favoritesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...datingKeys.all(userId), "favorites"],
    queryFn: () => datingService.getFavorites(userId as number),
    enabled: userId !== undefined,
  });
