/*
 * Turns the service's JSON about stays and their reviews into typed records, and declares the
 * requests that go the other way. Small readers are combined into larger ones: pages read lists of
 * records, and records read their people and text lists. The exported record types are derived
 * from the readers with `ReturnType`, so changing a reader changes the type its users see.
 */
import { flag, id, type Json, many, number, shape, text } from "core/api/records";
import { readJsonList } from "./readJsonList";
import { readPerson } from "./yatraRecords";

export interface ShelterFilters {
  search?: string;
  page?: number;
  limit?: number;
}

/** Request to create or update a stay. */
export interface ShelterRequest extends ReturnType<typeof readStayWords> {
  /** JSON lists, like `photos`. */
  amenities: string;
  photos: string;
  sevaDescription?: string;
}

/**
 * `StayReviewSheet` asks for one rating and fills all five rating fields with it.
 */
export interface ShelterReviewRequest {
  /** From 1 to 5, like the other ratings. */
  rating: number;
  cleanlinessRating: number;
  locationRating: number;
  valueRating: number;
  hospitalityRating: number;
  comment: string;
}

/**
 * These fields are shared by the record and the request. Adding one here makes it part of
 * `Shelter` and also required in `ShelterRequest`, so the code that writes a stay must supply it.
 */
const readStayWords = shape({
  title: text,
  /** One of `shelterTypes`. */
  type: text,
  description: text,
  city: text,
  address: text,
  /** Highest number of guests. */
  capacity: number,
  /** Free text. */
  pricePerNight: text,
  /** Whether guests can help instead of paying. */
  sevaExchange: flag,
  houseRules: text,
  phone: text,
  whatsapp: text,
});

/** A place to stay, offered to pilgrims. */
export type Shelter = ReturnType<typeof readShelter>;
/**
 * The id is accepted under either spelling, and `ID` is used when `id` is null or undefined. This
 * constant has to stand above `readShelters`, which passes it to `many` as the module loads.
 * `readTexts` may stand below, because it is looked up when a stay is read.
 */
export const readShelter = (shelter: Json) => ({
  id: id(shelter.id ?? shelter.ID),
  ...readStayWords(shelter),
  country: text(shelter.country),
  nearTemple: text(shelter.nearTemple),
  /** 0 without ratings. */
  rating: number(shelter.rating),
  reviewsCount: number(shelter.reviewsCount),
  viewsCount: number(shelter.viewsCount),
  rooms: number(shelter.rooms),
  /** URLs. */
  photos: readTexts(shelter.photos),
  /** A subset of `shelterAmenities`. */
  amenities: readTexts(shelter.amenities),
  sevaDescription: text(shelter.sevaDescription),
  vegetarianOnly: flag(shelter.vegetarianOnly),
  noSmoking: flag(shelter.noSmoking),
  noAlcohol: flag(shelter.noAlcohol),
  /** In nights. */
  minStay: number(shelter.minStay),
  email: text(shelter.email),
  hostId: id(shelter.hostId),
  host: readPerson(shelter.host),
});

/**
 * Empty strings are dropped, so an entry that reads as empty can't become a blank amenity or a
 * photo without an address. `["wifi", ""]` gives `["wifi"]`.
 */
const readTexts = (json: unknown): string[] => readJsonList(json).map(text).filter(Boolean);

export type ShelterReview = ReturnType<typeof readShelterReview>;
const readShelterReview = (review: Json) => ({
  id: id(review.id ?? review.ID),
  author: readPerson(review.author),
  rating: number(review.rating),
  comment: text(review.comment),
});

export type ShelterReviewsPage = ReturnType<typeof readShelterReviews>;
export const readShelterReviews = shape({
  reviews: many(readShelterReview),
  total: number,
});

export type SheltersPage = ReturnType<typeof readShelters>;
export const readShelters = shape({
  shelters: many(readShelter),
  total: number,
  // A page that reads as 0 becomes 1, so page numbers here start at 1.
  page: (value) => number(value) || 1,
});
