import { getMediaUrl } from "core/api/media";
import { flag, id, type Json, list, number, text, whole } from "core/api/records";
import type { MediaTrack } from "features/multimedia";

/** A track of the media library, which here has its number in `id`. */
type LinkedSound = Omit<MediaTrack, "ID"> & { id: number };

interface LinkedYatra {
  id: number;
  title: string;
  startCity?: string;
  startDate?: string;
}

/** All that the guide knows of a place. Its chapters are plain text. */
export type HolyPlace = ReturnType<typeof normalizeHolyPlaceDetail>;
export function normalizeHolyPlaceDetail(place: Json = {}) {
  return {
    ...readFoundPlace(place),
    status: place.status,
    sortOrder: number(place.sortOrder),
    description: text(place.description),
    visitRules: text(place.visitRules),
    etiquette: text(place.etiquette),
    pilgrimageTips: text(place.pilgrimageTips),
    practices: text(place.practices),
    faq: text(place.faq),
    placeType: text(place.placeType),
    tradition: text(place.tradition) || undefined,
    country: text(place.country),
    latitude: number(place.latitude),
    longitude: number(place.longitude),
    bestSeason: text(place.bestSeason) || undefined,
    bestTime: text(place.bestTime) || undefined,
    gallery: readPictures(place.gallery),
    locale: text(place.locale) || "en",
    availableLocales: readTexts(place.availableLocales),
    linkedMedia: list(place.linkedMedia, whole<LinkedSound>),
    linkedYatras: list(place.linkedYatras, whole<LinkedYatra>),
    collections: list(place.collections, normalizeDhamaCollectionSummary),
  };
}

export type DhamaCollection = ReturnType<typeof normalizeDhamaCollection>;
export function normalizeDhamaCollection(collection: Json = {}) {
  return {
    ...normalizeDhamaCollectionSummary(collection),
    places: list(collection.places, readPreview),
  };
}

export function normalizeDhamaCollectionSummary(collection: Json = {}) {
  return {
    id: id(collection.id),
    slug: text(collection.slug),
    status: collection.status,
    sortOrder: number(collection.sortOrder),
    isFeatured: flag(collection.isFeatured),
    title: text(collection.title),
    description: text(collection.description),
    heroImageUrl: readPicture(collection.heroImageUrl),
    locale: text(collection.locale) || "en",
    availableLocales: readTexts(collection.availableLocales),
    placesCount: number(collection.placesCount),
  };
}

export type FoundPlace = ReturnType<typeof readFoundPlace>;
export const readFoundPlace = (place: Json) => ({
  ...readPreview(place),
  shortDescription: text(place.shortDescription),
});

/** A place as a list or a card shows it. */
export type DhamaPlacePreview = ReturnType<typeof readPreview>;
function readPreview(place: Json) {
  return {
    id: id(place.id),
    slug: text(place.slug),
    title: text(place.title),
    city: text(place.city),
    state: text(place.state),
    heroImageUrl: readPicture(place.heroImageUrl),
    isFeatured: flag(place.isFeatured),
  };
}

export type DhamaMapMarker = ReturnType<typeof readMarkers>[number];

/** A place that no map can show has no marker: a whole region, say. */
export function readMarkers(markers: unknown) {
  return list(markers, (marker) => ({
    id: id(marker.id),
    slug: text(marker.slug),
    title: text(marker.title),
    city: text(marker.city),
    state: text(marker.state),
    latitude: readDegrees(marker.latitude, 90),
    longitude: readDegrees(marker.longitude, 180),
  })).filter(({ latitude, longitude }) => !Number.isNaN(latitude + longitude));
}

/** By what places can be picked. Regions are names, the others are words that the app translates. */
export type DhamaFilterOptions = ReturnType<typeof readFilters>;
export function readFilters(answer: Json) {
  const types = readTexts(answer.types);
  const placeTypes = readTexts(answer.placeTypes);
  return {
    placeTypes: Array.isArray(answer.placeTypes) ? placeTypes : types,
    types: Array.isArray(answer.types) ? types : placeTypes,
    states: readTexts(answer.states),
    cities: readTexts(answer.cities),
    traditions: readTexts(answer.traditions),
  };
}

const readTexts = (value: unknown): string[] => list(value, text).filter((item) => item !== "");
const readPicture = (value: unknown): string | undefined => getMediaUrl(text(value)) ?? undefined;
const readPictures = (value: unknown): string[] =>
  readTexts(value).flatMap((path) => readPicture(path) ?? []);

function readDegrees(value: unknown, most: number): number {
  const degrees = text(value) === "" ? Number.NaN : Number(value);
  return Math.abs(degrees) <= most ? degrees : Number.NaN;
}
