import { choice, id, many, number, optional, shape, text } from "core/api/records";
import { defaultTimeZone } from "core/language/wallTime";

/** 0 is a coordinate, too. */
const readDegrees = (value: unknown) => (typeof value === "number" ? value : undefined);
const readIds = (value: unknown): number[] => (Array.isArray(value) ? value.map(id).filter(Boolean) : []);
const readZone = (value: unknown) => text(value) || defaultTimeZone;

export type FestivalPreacher = ReturnType<typeof readPreacher>;
const readPreacher = shape({
  channelId: id,
  /** The owner of the channel. */
  ownerId: id,
  name: text,
});

/** When and where a festival takes place, as its author fills it in. */
export type FestivalDetails = ReturnType<typeof readDetails>;
const readDetails = shape({
  festivalStartAt: optional(text),
  festivalEndAt: optional(text),
  /** The time zone in which the times are shown: "Europe/Moscow". */
  festivalTimezone: readZone,
  organizerName: text,
  organizerContact: text,
  venueName: text,
  venueAddress: text,
  preacherChannelIds: readIds,
  linkedServiceIds: readIds,
});

/** The fields of a festival in an ad. Ads of other categories leave them empty. */
export type AnnouncedFestival = ReturnType<typeof readAnnouncedFestival>;
export const readAnnouncedFestival = shape({
  ...readDetails.fields,
  venueLat: readDegrees,
  venueLng: readDegrees,
  /** Those named by the author, and the owners of the linked services. */
  resolvedPreachers: many(readPreacher),
});

/** An ad for a festival, with the fields that the feed shows. */
export type FestivalAd = ReturnType<typeof readFestivalAd>;
export const readFestivalAd = shape({
  ...readAnnouncedFestival.fields,
  ID: id,
  title: text,
  description: text,
  city: text,
  CreatedAt: text,
  photos: many(shape({ photoUrl: text })),
  author: optional(shape({ spiritualName: text, karmicName: text })),
});

export type FestivalSource = "all" | FestivalItem["source"];
export type FestivalPeriod = "today" | "7d" | "30d" | "upcoming";

/** A festival from an ad, or one on a preacher's journey. */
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
  /** Its page: the first of these three that is set. */
  adId: optional(id),
  channelId: optional(id),
  serviceId: optional(id),
  preachers: many(readPreacher),
  photoUrl: optional(text),
});

export type FestivalFeedPage = ReturnType<typeof readFeed>;
export const readFeed = shape({ total: number, page: number, totalPages: number, items: many(readFestival) });

export type FestivalFacets = ReturnType<typeof readFacets>;
export const readFacets = shape({ cities: many(shape({ value: text, count: number })) });

export type FestivalCalendar = ReturnType<typeof readCalendar>;
export const readCalendar = shape({
  /** "2027-01" */
  month: text,
  /** Days without festivals may be missing. */
  days: many(shape({ date: text, count: number })),
});
