import { flag, id, type Json, number, text } from "core/api/records";
import { readJsonList } from "./readJsonList";
import { readPerson, type TravelPerson } from "./yatraRecords";

/** A place to sleep that somebody offers to pilgrims. */
export interface Shelter {
  id: number;
  title: string;
  /** One of `shelterTypes`. */
  type: string;
  description: string;
  city: string;
  country: string;
  address: string;
  nearTemple: string;
  /** 0 until somebody has rated it. */
  rating: number;
  reviewsCount: number;
  viewsCount: number;
  /** How many guests. */
  capacity: number;
  rooms: number;
  /** In the host's own words. */
  pricePerNight: string;
  /** Their addresses. */
  photos: string[];
  /** Some of `shelterAmenities`. */
  amenities: string[];
  /** Guests may help instead of paying. */
  sevaExchange: boolean;
  sevaDescription: string;
  houseRules: string;
  vegetarianOnly: boolean;
  noSmoking: boolean;
  noAlcohol: boolean;
  /** In nights. */
  minStay: number;
  phone: string;
  whatsapp: string;
  email: string;
  hostId: number;
  host: TravelPerson;
}

export interface SheltersPage {
  shelters: Shelter[];
  total: number;
  page: number;
}

export interface ShelterFilters {
  search?: string;
  page?: number;
  limit?: number;
}

/** What a host says of a stay. */
export interface ShelterRequest {
  title: string;
  type: string;
  description: string;
  city: string;
  address: string;
  pricePerNight: string;
  capacity: number;
  /** JSON lists, as `photos`. */
  amenities: string;
  photos: string;
  houseRules: string;
  phone: string;
  whatsapp: string;
  sevaExchange: boolean;
  sevaDescription?: string;
}

export interface ShelterReview {
  id: number;
  author: TravelPerson;
  rating: number;
  comment: string;
}

export interface ShelterReviewsPage {
  reviews: ShelterReview[];
  total: number;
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

export const readShelter = (shelter: Json): Shelter => ({
  id: id(shelter.id ?? shelter.ID),
  title: text(shelter.title),
  type: text(shelter.type),
  description: text(shelter.description),
  city: text(shelter.city),
  country: text(shelter.country),
  address: text(shelter.address),
  nearTemple: text(shelter.nearTemple),
  rating: number(shelter.rating),
  reviewsCount: number(shelter.reviewsCount),
  viewsCount: number(shelter.viewsCount),
  capacity: number(shelter.capacity),
  rooms: number(shelter.rooms),
  pricePerNight: text(shelter.pricePerNight),
  photos: readTexts(shelter.photos),
  amenities: readTexts(shelter.amenities),
  sevaExchange: flag(shelter.sevaExchange),
  sevaDescription: text(shelter.sevaDescription),
  houseRules: text(shelter.houseRules),
  vegetarianOnly: flag(shelter.vegetarianOnly),
  noSmoking: flag(shelter.noSmoking),
  noAlcohol: flag(shelter.noAlcohol),
  minStay: number(shelter.minStay),
  phone: text(shelter.phone),
  whatsapp: text(shelter.whatsapp),
  email: text(shelter.email),
  hostId: id(shelter.hostId),
  host: readPerson(shelter.host),
});

const readTexts = (json: unknown): string[] => readJsonList(json).map(text).filter(Boolean);

export const readShelterReview = (review: Json): ShelterReview => ({
  id: id(review.id ?? review.ID),
  author: readPerson(review.author),
  rating: number(review.rating),
  comment: text(review.comment),
});
