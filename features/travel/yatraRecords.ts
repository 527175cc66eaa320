import { flag, id, type Json, list, many, number, shape, text } from "core/api/records";
import { readJsonList } from "./readJsonList";

export interface YatraFilters {
  search?: string;
  status?: string;
  page?: number;
  limit?: number;
}

/** Request to create or update a trip. */
export interface YatraRequest {
  title: string;
  theme?: string;
  startDate: string;
  endDate: string;
  description: string;
  requirements: string;
  costEstimate: string;
  maxParticipants: number;
  coverImageUrl?: string;
  /** A JSON list. */
  routePoints: string;
  status: string;
}

export interface YatraReviewRequest {
  /** From 1 to 5, like the other two. */
  overallRating: number;
  organizerRating: number;
  routeRating: number;
  comment: string;
  recommendation: boolean;
}

/** A pilgrimage that a user organises for others. */
export type Yatra = ReturnType<typeof readYatra>;
export const readYatra = (yatra: Json) => ({
  id: id(yatra.id ?? yatra.ID),
  title: text(yatra.title),
  /** Destination, one of `yatraThemes`. */
  theme: text(yatra.theme),
  /** Dates such as "2027-11-01". */
  startDate: text(yatra.startDate),
  endDate: text(yatra.endDate),
  startCity: text(yatra.startCity),
  endCity: text(yatra.endCity),
  coverImageUrl: text(yatra.coverImageUrl),
  description: text(yatra.description),
  requirements: text(yatra.requirements),
  /** Free text, such as "50000 rub". */
  costEstimate: text(yatra.costEstimate),
  /** 0 for no limit. */
  maxParticipants: number(yatra.maxParticipants),
  participantCount: number(yatra.participantCount),
  viewsCount: number(yatra.viewsCount),
  accommodation: text(yatra.accommodation),
  transportation: text(yatra.transportation),
  /** Language spoken in the group. */
  language: text(yatra.language),
  routePoints: list(readJsonList(yatra.routePoints), readRoutePoint),
  /** "draft", "open", "completed" or "cancelled". */
  status: text(yatra.status),
  organizerId: id(yatra.organizerId),
  organizer: readPerson(yatra.organizer),
  /** The group's chat room. */
  chatRoomId: id(yatra.chatRoomId),
  /** Status of the daily fee: "active", "paused_insufficient" or "stopped". */
  billingState: text(yatra.billingState) || "active",
  billingPaused: flag(yatra.billingPaused),
  /** "none" or "insufficient_qmx". */
  billingPauseReason: text(yatra.billingPauseReason) || "none",
  /** Daily fee for the listing, in QMX, paid by the organiser. */
  dailyFeeQmx: number(yatra.dailyFeeQmx),
});

export type RoutePoint = ReturnType<typeof readRoutePoint>;
const readRoutePoint = shape({
  id,
  name: text,
  description: text,
});

/** An organiser, host or review author. */
export type TravelPerson = ReturnType<typeof readPerson>;
export const readPerson = (person?: Json) => ({
  avatarUrl: text(person?.avatarUrl),
  spiritualName: text(person?.spiritualName),
  karmicName: text(person?.karmicName),
  city: text(person?.city),
  country: text(person?.country),
});

/** A request to join a trip. */
export type YatraParticipant = ReturnType<typeof readParticipant>;
export const readParticipant = (participant: Json) => ({
  id: id(participant.id ?? participant.ID),
  userId: id(participant.userId),
  message: text(participant.message),
  /** "approved" or "rejected". Anything else means pending. */
  status: text(participant.status),
});

export type YatraReview = ReturnType<typeof readYatraReview>;
const readYatraReview = (review: Json) => ({
  id: id(review.id ?? review.ID),
  author: readPerson(review.author),
  overallRating: number(review.overallRating),
  comment: text(review.comment),
  recommendation: flag(review.recommendation),
  createdAt: text(review.createdAt),
});

export type YatraReviewsPage = ReturnType<typeof readYatraReviews>;
export const readYatraReviews = shape({
  reviews: many(readYatraReview),
  total: number,
  averageRating: number,
});

export type YatrasPage = ReturnType<typeof readYatras>;
export const readYatras = shape({
  yatras: many(readYatra),
  total: number,
  page: (value) => number(value) || 1,
});
