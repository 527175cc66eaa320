import { flag, id, type Json, list, number, text } from "core/api/records";
import { readJsonList } from "./readJsonList";

/** Somebody as trips and stays name them: who organises, who hosts, who wrote a review. */
export interface TravelPerson {
  avatarUrl: string;
  spiritualName: string;
  karmicName: string;
  city: string;
  country: string;
}

/** A journey to a holy place that somebody organises for others. */
export interface Yatra {
  id: number;
  title: string;
  /** Where it goes: one of `yatraThemes`. */
  theme: string;
  /** Days, "2027-11-01". */
  startDate: string;
  endDate: string;
  startCity: string;
  endCity: string;
  coverImageUrl: string;
  description: string;
  requirements: string;
  /** In the organiser's own words: "50000 rub". */
  costEstimate: string;
  /** 0 when there is no limit. */
  maxParticipants: number;
  participantCount: number;
  viewsCount: number;
  accommodation: string;
  transportation: string;
  /** Spoken in the group. */
  language: string;
  routePoints: RoutePoint[];
  /** "draft", "open", "completed" or "cancelled". */
  status: string;
  organizerId: number;
  organizer: TravelPerson;
  /** The room in which the group talks. */
  chatRoomId: number;
  /** How its daily charge stands: "active", "paused_insufficient" or "stopped". */
  billingState: string;
  billingPaused: boolean;
  /** "none" or "insufficient_qmx". */
  billingPauseReason: string;
  /** What being listed costs the organiser each day, in QMX. */
  dailyFeeQmx: number;
}

export interface RoutePoint {
  id: number;
  name: string;
  description: string;
}

export interface YatrasPage {
  yatras: Yatra[];
  total: number;
  page: number;
}

export interface YatraFilters {
  search?: string;
  status?: string;
  page?: number;
  limit?: number;
}

/** What an organiser says of a trip. */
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

/** Somebody's wish to come along. */
export interface YatraParticipant {
  id: number;
  userId: number;
  message: string;
  /** "approved", "rejected", or anything else while it waits. */
  status: string;
}

export interface YatraReview {
  id: number;
  author: TravelPerson;
  overallRating: number;
  comment: string;
  recommendation: boolean;
  createdAt: string;
}

export interface YatraReviewsPage {
  reviews: YatraReview[];
  total: number;
  averageRating: number;
}

export interface YatraReviewRequest {
  /** From 1 to 5, as the other two. */
  overallRating: number;
  organizerRating: number;
  routeRating: number;
  comment: string;
  recommendation: boolean;
}

export const readYatra = (yatra: Json): Yatra => ({
  id: id(yatra.id ?? yatra.ID),
  title: text(yatra.title),
  theme: text(yatra.theme),
  startDate: text(yatra.startDate),
  endDate: text(yatra.endDate),
  startCity: text(yatra.startCity),
  endCity: text(yatra.endCity),
  coverImageUrl: text(yatra.coverImageUrl),
  description: text(yatra.description),
  requirements: text(yatra.requirements),
  costEstimate: text(yatra.costEstimate),
  maxParticipants: number(yatra.maxParticipants),
  participantCount: number(yatra.participantCount),
  viewsCount: number(yatra.viewsCount),
  accommodation: text(yatra.accommodation),
  transportation: text(yatra.transportation),
  language: text(yatra.language),
  routePoints: list(readJsonList(yatra.routePoints), readRoutePoint),
  status: text(yatra.status),
  organizerId: id(yatra.organizerId),
  organizer: readPerson(yatra.organizer),
  chatRoomId: id(yatra.chatRoomId),
  billingState: text(yatra.billingState) || "active",
  billingPaused: flag(yatra.billingPaused),
  billingPauseReason: text(yatra.billingPauseReason) || "none",
  dailyFeeQmx: number(yatra.dailyFeeQmx),
});

const readRoutePoint = (point: Json): RoutePoint => ({
  id: id(point.id),
  name: text(point.name),
  description: text(point.description),
});

export const readPerson = (person?: Json): TravelPerson => ({
  avatarUrl: text(person?.avatarUrl),
  spiritualName: text(person?.spiritualName),
  karmicName: text(person?.karmicName),
  city: text(person?.city),
  country: text(person?.country),
});

export const readParticipant = (participant: Json): YatraParticipant => ({
  id: id(participant.id ?? participant.ID),
  userId: id(participant.userId),
  message: text(participant.message),
  status: text(participant.status),
});

export const readYatraReview = (review: Json): YatraReview => ({
  id: id(review.id ?? review.ID),
  author: readPerson(review.author),
  overallRating: number(review.overallRating),
  comment: text(review.comment),
  recommendation: flag(review.recommendation),
  createdAt: text(review.createdAt),
});
