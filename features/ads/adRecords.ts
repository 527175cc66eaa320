import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import { usualZone } from "core/language/wallTime";

/** Whether the author looks for something or has it to offer. */
type AdType = "looking" | "offering";

/** When and where a festival takes place. Other ads leave it empty. */
export interface FestivalDetails {
  festivalStartAt?: string;
  festivalEndAt?: string;
  /** By whose clock the times are shown: "Europe/Moscow". */
  festivalTimezone: string;
  organizerName: string;
  organizerContact: string;
  venueName: string;
  venueAddress: string;
  preacherChannelIds: number[];
  linkedServiceIds: number[];
}

/** What an author says in an ad, whatever it is about. */
export interface AdWords {
  adType: AdType;
  category: string;
  title: string;
  description: string;
  currency: string;
  isFree: boolean;
  isNegotiable: boolean;
  city: string;
  /** Whether others learn who the author is. */
  showProfile: boolean;
  /** Told to the author alone. */
  phone: string;
}

export interface Ad extends AdWords, FestivalDetails {
  ID: number;
  /** 0 when the author keeps out of sight. */
  userId: number;
  /** Missing when the author keeps out of sight. */
  author?: AdAuthor;
  price: number;
  district: string;
  photos: { photoUrl: string }[];
  isFavorite: boolean;
  CreatedAt: string;
  venueLat?: number;
  venueLng?: number;
  /** Those whom the author named, and those whose services belong to the festival. */
  resolvedPreachers: FestivalPreacher[];
}

/** An ad as its author sends it, with the addresses of its photos. The festival's details come with events only. */
export interface AdRequest extends AdWords, Partial<FestivalDetails> {
  price: number;
  photos: string[];
}

export type FestivalSource = "all" | "ad" | "sadhu";
export type FestivalPeriod = "today" | "7d" | "30d" | "upcoming";

/** A festival from an ad, or one to which a preacher comes. */
export interface FestivalItem {
  id: string;
  source: Exclude<FestivalSource, "all">;
  startAt: string;
  endAt?: string;
  timezone: string;
  title: string;
  description: string;
  city: string;
  venueName: string;
  venueAddress: string;
  venueLat?: number;
  venueLng?: number;
  organizerName: string;
  /** Where it can be read about: the first of the three that there is. */
  adId?: number;
  channelId?: number;
  serviceId?: number;
  preachers: FestivalPreacher[];
  photoUrl?: string;
}

export interface FestivalFacets {
  cities: { value: string; count: number }[];
}

export const readAd = (ad: Json): Ad => ({
  ID: id(ad.ID),
  userId: id(ad.userId),
  author: ad.author ? readAuthor(ad.author) : undefined,
  adType: oneOf(ad.adType, ["looking", "offering"]) ?? "offering",
  category: text(ad.category),
  title: text(ad.title),
  description: text(ad.description),
  price: number(ad.price),
  currency: text(ad.currency),
  isFree: flag(ad.isFree),
  isNegotiable: flag(ad.isNegotiable),
  city: text(ad.city),
  district: text(ad.district),
  showProfile: flag(ad.showProfile),
  phone: text(ad.phone),
  photos: list(ad.photos, ({ photoUrl }) => ({ photoUrl: text(photoUrl) })),
  isFavorite: flag(ad.isFavorite),
  CreatedAt: text(ad.CreatedAt),
  festivalStartAt: text(ad.festivalStartAt) || undefined,
  festivalEndAt: text(ad.festivalEndAt) || undefined,
  festivalTimezone: text(ad.festivalTimezone) || usualZone,
  organizerName: text(ad.organizerName),
  organizerContact: text(ad.organizerContact),
  venueName: text(ad.venueName),
  venueAddress: text(ad.venueAddress),
  venueLat: readDegrees(ad.venueLat),
  venueLng: readDegrees(ad.venueLng),
  preacherChannelIds: readIds(ad.preacherChannelIds),
  linkedServiceIds: readIds(ad.linkedServiceIds),
  resolvedPreachers: list(ad.resolvedPreachers, readPreacher),
});

export const readFestival = (festival: Json): FestivalItem => ({
  id: text(festival.id),
  source: oneOf(festival.source, ["ad", "sadhu"]) ?? "sadhu",
  startAt: text(festival.startAt),
  endAt: text(festival.endAt) || undefined,
  timezone: text(festival.timezone) || usualZone,
  title: text(festival.title),
  description: text(festival.description),
  city: text(festival.city),
  venueName: text(festival.venueName),
  venueAddress: text(festival.venueAddress),
  venueLat: readDegrees(festival.venueLat),
  venueLng: readDegrees(festival.venueLng),
  organizerName: text(festival.organizerName),
  adId: id(festival.adId) || undefined,
  channelId: id(festival.channelId) || undefined,
  serviceId: id(festival.serviceId) || undefined,
  preachers: list(festival.preachers, readPreacher),
  photoUrl: text(festival.photoUrl) || undefined,
});

export type AdAuthor = ReturnType<typeof readAuthor>;
const readAuthor = (author: Json) => ({
  id: id(author.id),
  avatarUrl: text(author.avatarUrl),
  spiritualName: text(author.spiritualName),
  karmicName: text(author.karmicName),
});

export type FestivalPreacher = ReturnType<typeof readPreacher>;
const readPreacher = (preacher: Json) => ({
  channelId: id(preacher.channelId),
  /** Whose channel it is. */
  ownerId: id(preacher.ownerId),
  name: text(preacher.name),
});

/** 0 is a place, too. */
const readDegrees = (value: unknown) => (typeof value === "number" ? value : undefined);

const readIds = (value: unknown): number[] => (Array.isArray(value) ? value.map(id).filter(Boolean) : []);

export type AdsPage = ReturnType<typeof readAds>;
export const readAds = (answer: Json) => ({ ...readPage(answer), ads: list(answer.ads, readAd) });

export type FestivalFeedPage = ReturnType<typeof readFeed>;
export const readFeed = (answer: Json) => ({ ...readPage(answer), items: list(answer.items, readFestival) });

const readPage = ({ total, page, totalPages }: Json) => ({
  total: number(total),
  page: number(page),
  totalPages: number(totalPages),
});

export type FestivalCalendar = ReturnType<typeof readCalendar>;
export const readCalendar = ({ month, days }: Json) => ({
  /** "2027-01" */
  month: text(month),
  /** Days without festivals may be missing. */
  days: list(days, ({ date, count }) => ({ date: text(date), count: number(count) })),
});
