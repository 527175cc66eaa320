/*
 * Defines the queries of the guide, each as a key with the function that loads it, so that screens
 * which read the same data share one cache entry. Every key starts with the user and the language,
 * which keeps results of different users or languages apart.
 */
import { keepPreviousData, queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { dhamaService, type PlacesQuery } from "./dhamaService";

type GuideKey = readonly [userId: number | undefined, "dhama", Language];

/** Prefix of all query keys of the guide. */
export const useGuideKey = (): GuideKey => [useUserId(), "dhama", useTranslation().language];

/** Shows the previous result while a new one is loading. */
export const placesQuery = (guide: GuideKey, query: PlacesQuery) =>
  queryOptions({
    queryKey: [...guide, "places", query],
    // The limit comes after the spread, so it wins over one in `query`. It isn't part of the key;
    // a limit that varied would have to be.
    queryFn: () => dhamaService.getPlaces({ ...query, limit: 50 }),
    placeholderData: keepPreviousData,
  });

export const placeQuery = (guide: GuideKey, slug: string) =>
  queryOptions({ queryKey: [...guide, "place", slug], queryFn: () => dhamaService.getPlace(slug) });

export const collectionsQuery = (guide: GuideKey) =>
  queryOptions({ queryKey: [...guide, "collections"], queryFn: dhamaService.getCollections });

export const collectionQuery = (guide: GuideKey, slug: string) =>
  queryOptions({ queryKey: [...guide, "collection", slug], queryFn: () => dhamaService.getCollection(slug) });

/**
 * Without a collection the key ends in undefined, which keeps these markers apart from those of a
 * collection.
 */
export const markersQuery = (guide: GuideKey, collection?: string) =>
  queryOptions({
    queryKey: [...guide, "markers", collection],
    queryFn: () => dhamaService.getMapMarkers({ collection, limit: 200 }),
  });

export const filtersQuery = (guide: GuideKey) =>
  queryOptions({ queryKey: [...guide, "filters"], queryFn: dhamaService.getFilters });
