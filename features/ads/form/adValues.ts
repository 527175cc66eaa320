import { addressOf, type Picture } from "core/files/pictures";
import { readAmount, writeAmount } from "core/language/readAmount";
import { detectDeviceTimezone, moveWallTime, usualZone } from "core/language/wallTime";
import type { Fault } from "core/ui/FormField";
import type { Ad, AdRequest, AdWords, FestivalDetails } from "../adRecords";

/** What the form holds: the price as it was typed, photos that go out when it is saved. */
export interface AdValues extends AdWords, Required<FestivalDetails> {
  price: string;
  photos: Picture[];
  hasEnd: boolean;
}

/** How many preachers, and how many services, a festival can name. */
export const mostLinks = 20;

export const mostPhotos = 5;

const shortestTitle = 5;
export const shortestDescription = 20;

/** `now` is when the form was opened. People mostly celebrate where they are, so the clock there is their own. */
export const emptyAd = (now: number, category = "goods"): AdValues => ({
  adType: "offering",
  category,
  title: "",
  description: "",
  price: "",
  currency: "RUB",
  isFree: false,
  isNegotiable: false,
  city: "",
  showProfile: true,
  phone: "",
  photos: [],
  festivalStartAt: new Date(now).toISOString(),
  festivalEndAt: new Date(now + 2 * 3_600_000).toISOString(),
  hasEnd: false,
  festivalTimezone: detectDeviceTimezone(),
  organizerName: "",
  organizerContact: "",
  venueName: "",
  venueAddress: "",
  preacherChannelIds: [],
  linkedServiceIds: [],
});

/** The form's start times stand where the ad has none of its own. */
export function fillAd(ad: Ad, now: number): AdValues {
  const empty = emptyAd(now);
  return {
    ...empty,
    adType: ad.adType,
    category: ad.category,
    title: ad.title,
    description: ad.description,
    price: ad.price ? writeAmount(ad.price) : "",
    currency: ad.currency || empty.currency,
    isFree: ad.isFree,
    isNegotiable: ad.isNegotiable,
    city: ad.city,
    showProfile: ad.showProfile,
    phone: ad.phone,
    photos: ad.photos.map(({ photoUrl }) => photoUrl),
    festivalStartAt: readMoment(ad.festivalStartAt) ?? empty.festivalStartAt,
    festivalEndAt: readMoment(ad.festivalEndAt) ?? empty.festivalEndAt,
    hasEnd: readMoment(ad.festivalEndAt) !== undefined,
    festivalTimezone: ad.festivalTimezone,
    organizerName: ad.organizerName,
    organizerContact: ad.organizerContact,
    venueName: ad.venueName,
    venueAddress: ad.venueAddress,
    preacherChannelIds: ad.preacherChannelIds,
    linkedServiceIds: ad.linkedServiceIds,
  };
}

const readMoment = (text = "") => (Number.isNaN(Date.parse(text)) ? undefined : text);

/** Elsewhere the hours stay as they were entered: a festival at 18:00 begins at 18:00 there. */
export function moveFestival(values: AdValues, festivalTimezone: string): Partial<AdValues> {
  const move = (moment: string) => moveWallTime(moment, values.festivalTimezone, festivalTimezone);
  return {
    festivalTimezone,
    festivalStartAt: move(values.festivalStartAt),
    festivalEndAt: move(values.festivalEndAt),
  };
}

export function findAdFault(values: AdValues): Fault<AdValues> | undefined {
  const { title, description, price, isFree, city, category, hasEnd, festivalStartAt, festivalEndAt } =
    values;
  if (!title.trim() || title.length < shortestTitle)
    return { field: "title", text: "ads.create.titleTooShort" };
  if (!description.trim() || description.length < shortestDescription)
    return { field: "description", text: "ads.create.descriptionTooShort" };
  if (!isFree && price.trim() && readAmount(price) === undefined)
    return { field: "price", text: "ads.create.priceFault" };
  if (!city.trim()) return { field: "city", text: "ads.create.cityRequired" };
  if (category === "events" && hasEnd && Date.parse(festivalEndAt) < Date.parse(festivalStartAt))
    return { field: "festivalEndAt", text: "ads.create.endBeforeStart" };
  return undefined;
}

/** As the server takes it. */
export function writeAd(values: AdValues): AdRequest {
  const { price, photos, hasEnd, isFree, festivalStartAt, festivalEndAt, ...others } = values;
  const { festivalTimezone, organizerName, organizerContact, venueName, venueAddress, ...more } = others;
  const { preacherChannelIds, linkedServiceIds, ...ad } = more;
  const festival: FestivalDetails = {
    festivalStartAt,
    festivalEndAt: hasEnd ? festivalEndAt : undefined,
    festivalTimezone: festivalTimezone || usualZone,
    organizerName,
    organizerContact,
    venueName,
    venueAddress,
    preacherChannelIds: [...new Set(preacherChannelIds)].slice(0, mostLinks),
    linkedServiceIds: [...new Set(linkedServiceIds)].slice(0, mostLinks),
  };
  return {
    ...ad,
    isFree,
    price: isFree ? 0 : (readAmount(price) ?? 0),
    photos: photos.map(addressOf),
    ...(ad.category === "events" && festival),
  };
}
