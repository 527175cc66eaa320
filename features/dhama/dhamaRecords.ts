/*
 * Turns the guide's untyped JSON into typed records. Larger readers spread the `fields` of smaller
 * ones, so a field added to the preview also appears in found places and in the details. The
 * exported types are derived from the readers with `ReturnType`, so changing a reader changes what
 * the screens may use. Markers and filter values have functions of their own, because there one
 * value decides about a whole record or replaces another.
 */
import { getMediaUrl } from "core/api/media";
import { flag, id, type Json, list, many, number, optional, shape, text, whole } from "core/api/records";
import type { MediaTrack } from "features/multimedia";

/** A track of the media library, but with its id in `id`. */
type LinkedSound = Omit<MediaTrack, "ID"> & { id: number };

interface LinkedYatra {
  id: number;
  title: string;
  startCity?: string;
  startDate?: string;
}

/**
 * Empty items are dropped after conversion, so ["a", ""] gives ["a"].
 */
const readTexts = (value: unknown): string[] => list(value, text).filter((item) => item !== "");
/**
 * `?? undefined` turns a null URL into undefined, which is what optional picture properties
 * expect.
 */
const readPicture = (value: unknown): string | undefined => getMediaUrl(text(value)) ?? undefined;
/**
 * A path without a URL becomes an empty array, which `flatMap` removes. The result can be shorter
 * than the input, so its indexes need not match.
 */
const readPictures = (value: unknown): string[] =>
  readTexts(value).flatMap((path) => readPicture(path) ?? []);

/** Fields for lists and cards. */
export type DhamaPlacePreview = ReturnType<typeof readPreview>;
const readPreview = shape({
  id,
  slug: text,
  title: text,
  city: text,
  state: text,
  heroImageUrl: readPicture,
  isFeatured: flag,
});

export type FoundPlace = ReturnType<typeof readFoundPlace>;
export const readFoundPlace = shape({
  ...readPreview.fields,
  shortDescription: text,
});

export const normalizeDhamaCollectionSummary = shape({
  id,
  slug: text,
  // Passed on as received, so a user of this value has to check it first.
  status: (value) => value,
  sortOrder: number,
  isFeatured: flag,
  title: text,
  description: text,
  heroImageUrl: readPicture,
  // `||` also replaces an empty text by "en", which `??` would keep.
  locale: (value) => text(value) || "en",
  availableLocales: readTexts,
  placesCount: number,
});

/** Details of a holy place. The texts are plain text. */
export type HolyPlace = ReturnType<typeof normalizeHolyPlaceDetail>;
export const normalizeHolyPlaceDetail = shape({
  ...readFoundPlace.fields,
  status: (value) => value,
  sortOrder: number,
  description: text,
  visitRules: text,
  etiquette: text,
  pilgrimageTips: text,
  practices: text,
  faq: text,
  placeType: text,
  tradition: optional(text),
  country: text,
  latitude: number,
  longitude: number,
  bestSeason: optional(text),
  bestTime: optional(text),
  gallery: readPictures,
  locale: (value) => text(value) || "en",
  availableLocales: readTexts,
  linkedMedia: many(whole<LinkedSound>),
  linkedYatras: many(whole<LinkedYatra>),
  collections: many(normalizeDhamaCollectionSummary),
});

export type DhamaCollection = ReturnType<typeof normalizeDhamaCollection>;
export const normalizeDhamaCollection = shape({
  ...normalizeDhamaCollectionSummary.fields,
  places: many(readPreview),
});

export type DhamaMapMarker = ReturnType<typeof readMarkers>[number];

/** Drops markers without valid coordinates, for example of a whole region. */
export function readMarkers(markers: unknown) {
  // A sum with NaN is NaN, so one check covers both coordinates. A marker at 0, 0 is kept.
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

/** Available filter values. Regions are shown as they are, the others are translated. */
export type DhamaFilterOptions = ReturnType<typeof readFilters>;
export function readFilters(answer: Json) {
  const types = readTexts(answer.types);
  const placeTypes = readTexts(answer.placeTypes);
  // The raw answer is checked, not the texts read from it. If only `types` is an array, ["temple"]
  // is returned under both names, but an empty `placeTypes` array counts as an answer and stays
  // empty.
  return {
    placeTypes: Array.isArray(answer.placeTypes) ? placeTypes : types,
    types: Array.isArray(answer.types) ? types : placeTypes,
    states: readTexts(answer.states),
    cities: readTexts(answer.cities),
    traditions: readTexts(answer.traditions),
  };
}

function readDegrees(value: unknown, max: number): number {
  // `Number("")` is 0, which would place a marker without coordinates on the equator or the prime
  // meridian.
  const degrees = text(value) === "" ? Number.NaN : Number(value);
  // The limit itself is valid: with a maximum of 90, 90 is kept and 90.5 becomes NaN. Comparing
  // NaN gives false, so unreadable numbers end up as NaN too.
  return Math.abs(degrees) <= max ? degrees : Number.NaN;
}
