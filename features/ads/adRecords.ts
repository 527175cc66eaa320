import { choice, flag, id, type Json, list, many, number, optional, shape, text } from "core/api/records";
import { type FestivalDetails, readAnnouncedFestival } from "features/festivals";

export type AdAuthor = ReturnType<typeof readAuthor>;
const readAuthor = shape({ id, avatarUrl: text, spiritualName: text, karmicName: text });

/** The fields of the form that are sent unchanged. */
export type AdFields = ReturnType<typeof readFields>;
const readFields = shape({
  adType: choice(["looking", "offering"], "offering"),
  category: text,
  title: text,
  description: text,
  currency: text,
  isFree: flag,
  isNegotiable: flag,
  city: text,
  /** Whether other users see who the author is. */
  showProfile: flag,
  /** Empty for everybody but the author. */
  phone: text,
});

/** An ad as the server sends it. */
export type AdAnswer = ReturnType<typeof readAnswer>;
const readAnswer = shape({
  ...readFields.fields,
  /** For ads of the category "events". */
  ...readAnnouncedFestival.fields,
  ID: id,
  /** 0 if the author hides their profile. */
  userId: id,
  /** Missing if the author hides their profile. */
  author: optional(readAuthor),
  price: number,
  district: text,
  photos: many(shape({ photoUrl: text })),
  isFavorite: flag,
  CreatedAt: text,
});

/** `askedAt` comes from `withRequestTime`: `useInstantValue` needs it for the hearts. */
export type Ad = ReturnType<typeof readAd>;
export const readAd = (ad: Json, askedAt: number) => ({ ...readAnswer(ad), askedAt });

export type AdsPage = ReturnType<typeof readAds>;
export const readAds = (page: Json, askedAt: number) => ({
  ads: list(page.ads, (ad) => readAd(ad, askedAt)),
  page: number(page.page),
  totalPages: number(page.totalPages),
});

/** The body for creating or updating an ad. */
export interface AdRequest extends AdFields, Partial<FestivalDetails> {
  price: number;
  /** URLs of uploaded photos. */
  photos: string[];
}
