import { flag, id, type Json, many, number, shape, text } from "core/api/records";
import { readJsonList } from "./readJsonList";
import { readPerson } from "./yatraRecords";

export interface ShelterFilters {
  search?: string;
  page?: number;
  limit?: number;
}

/** What a host says of a stay. */
export interface ShelterRequest extends ReturnType<typeof readStayWords> {
  /** JSON lists, as `photos`. */
  amenities: string;
  photos: string;
  sevaDescription?: string;
}

export interface ShelterReviewRequest {
  /** From 1 to 5, as the others. */
  rating: number;
  cleanlinessRating: number;
  locationRating: number;
  valueRating: number;
  hospitalityRating: number;
  comment: string;
}

const readStayWords = shape({
  title: text,
  /** One of `shelterTypes`. */
  type: text,
  description: text,
  city: text,
  address: text,
  /** How many guests. */
  capacity: number,
  /** In the host's own words. */
  pricePerNight: text,
  /** Guests may help instead of paying. */
  sevaExchange: flag,
  houseRules: text,
  phone: text,
  whatsapp: text,
});

/** A place to sleep that somebody offers to pilgrims. */
export type Shelter = ReturnType<typeof readShelter>;
export const readShelter = (shelter: Json) => ({
  id: id(shelter.id ?? shelter.ID),
  ...readStayWords(shelter),
  country: text(shelter.country),
  nearTemple: text(shelter.nearTemple),
  /** 0 until somebody has rated it. */
  rating: number(shelter.rating),
  reviewsCount: number(shelter.reviewsCount),
  viewsCount: number(shelter.viewsCount),
  rooms: number(shelter.rooms),
  /** Their addresses. */
  photos: readTexts(shelter.photos),
  /** Some of `shelterAmenities`. */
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
  page: (value) => number(value) || 1,
});
