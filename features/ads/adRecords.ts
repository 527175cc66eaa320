import { choice, flag, id, many, number, optional, shape, text } from "core/api/records";
import { usualZone } from "core/language/wallTime";

/** 0 is a place, too. */
const readDegrees = (value: unknown) => (typeof value === "number" ? value : undefined);
const readIds = (value: unknown): number[] => (Array.isArray(value) ? value.map(id).filter(Boolean) : []);
const readZone = (value: unknown) => text(value) || usualZone;

export type AdAuthor = ReturnType<typeof readAuthor>;
const readAuthor = shape({ id, avatarUrl: text, spiritualName: text, karmicName: text });

export type FestivalPreacher = ReturnType<typeof readPreacher>;
const readPreacher = shape({
  channelId: id,
  /** Whose channel it is. */
  ownerId: id,
  name: text,
});

/** What an author says in an ad, whatever it is about. */
export type AdWords = ReturnType<typeof readWords>;
const readWords = shape({
  /** Whether the author looks for something or has it to offer. */
  adType: choice(["looking", "offering"], "offering"),
  category: text,
  title: text,
  description: text,
  currency: text,
  isFree: flag,
  isNegotiable: flag,
  city: text,
  /** Whether others learn who the author is. */
  showProfile: flag,
  /** Told to the author alone. */
  phone: text,
});

/** When and where a festival takes place. Other ads leave it empty. */
export type FestivalDetails = ReturnType<typeof readDetails>;
const readDetails = shape({
  festivalStartAt: optional(text),
  festivalEndAt: optional(text),
  /** By whose clock the times are shown: "Europe/Moscow". */
  festivalTimezone: readZone,
  organizerName: text,
  organizerContact: text,
  venueName: text,
  venueAddress: text,
  preacherChannelIds: readIds,
  linkedServiceIds: readIds,
});

export type Ad = ReturnType<typeof readAd>;
export const readAd = shape({
  ...readWords.fields,
  ...readDetails.fields,
  ID: id,
  /** 0 when the author keeps out of sight. */
  userId: id,
  /** Missing when the author keeps out of sight. */
  author: optional(readAuthor),
  price: number,
  district: text,
  photos: many(shape({ photoUrl: text })),
  isFavorite: flag,
  CreatedAt: text,
  venueLat: readDegrees,
  venueLng: readDegrees,
  /** Those whom the author named, and those whose services belong to the festival. */
  resolvedPreachers: many(readPreacher),
});

/** An ad as its author sends it, with the addresses of its photos. The festival's details come with events only. */
export interface AdRequest extends AdWords, Partial<FestivalDetails> {
  price: number;
  photos: string[];
}

export type FestivalSource = "all" | FestivalItem["source"];
export type FestivalPeriod = "today" | "7d" | "30d" | "upcoming";

/** A festival from an ad, or one to which a preacher comes. */
export type FestivalItem = ReturnType<typeof readFestival>;
export const readFestival = shape({
  id: text,
  source: choice(["ad", "sadhu"], "sadhu"),
  startAt: text,
  endAt: optional(text),
  timezone: readZone,
  title: text,
  description: text,
  city: text,
  venueName: text,
  venueAddress: text,
  venueLat: readDegrees,
  venueLng: readDegrees,
  organizerName: text,
  /** Where it can be read about: the first of the three that there is. */
  adId: optional(id),
  channelId: optional(id),
  serviceId: optional(id),
  preachers: many(readPreacher),
  photoUrl: optional(text),
});

const readPage = shape({ total: number, page: number, totalPages: number });

export type AdsPage = ReturnType<typeof readAds>;
export const readAds = shape({ ...readPage.fields, ads: many(readAd) });

export type FestivalFeedPage = ReturnType<typeof readFeed>;
export const readFeed = shape({ ...readPage.fields, items: many(readFestival) });

export type FestivalFacets = ReturnType<typeof readFacets>;
export const readFacets = shape({ cities: many(shape({ value: text, count: number })) });

export type FestivalCalendar = ReturnType<typeof readCalendar>;
export const readCalendar = shape({
  /** "2027-01" */
  month: text,
  /** Days without festivals may be missing. */
  days: many(shape({ date: text, count: number })),
});
