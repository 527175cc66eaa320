/*
 * Converts an ad between three shapes: the saved record, the values the form edits and the body of
 * a request. The form starts from emptyAd or fillAd, findAdFault checks what was entered, and
 * writeAd builds what is sent. emptyFields is both the set of defaults and the template for the
 * plain fields copied in either direction. Price, photos and festival values are converted apart
 * from those.
 */
import { pickFields } from "core/api/records";
import { addressOf, type Picture } from "core/files/pictures";
import { readAmount, writeAmount } from "core/language/readAmount";
import type { Fault } from "core/ui/FormField";
import {
  emptyFestival,
  type FestivalValues,
  fillFestival,
  findFestivalFault,
  writeFestival,
} from "features/festivals";
import type { Ad, AdFields, AdRequest } from "../adRecords";

/** The state of the form: the price as it was typed, and photos that are uploaded when it is saved. */
export interface AdValues extends AdFields, FestivalValues {
  price: string;
  photos: Picture[];
}

export const maxPhotos = 5;

const shortestTitle = 5;
export const shortestDescription = 20;

const emptyFields: AdFields = {
  adType: "offering",
  category: "goods",
  title: "",
  description: "",
  currency: "RUB",
  isFree: false,
  isNegotiable: false,
  city: "",
  showProfile: true,
  phone: "",
};

/** `now` is when the form was opened. */
export const emptyAd = (now: number, category = "goods"): AdValues => ({
  ...emptyFields,
  category,
  price: "",
  photos: [],
  ...emptyFestival(now),
});

/**
 * A stored price of 0 opens as an empty box, and writeAd turns an empty box back into 0. The
 * currency line has to follow the spread, or an empty currency would replace the default.
 */
export const fillAd = (ad: Ad, now: number): AdValues => ({
  ...pickFields(emptyFields, ad),
  currency: ad.currency || emptyFields.currency,
  price: ad.price ? writeAmount(ad.price) : "",
  photos: ad.photos.map(({ photoUrl }) => photoUrl),
  ...fillFestival(ad, now),
});

/** Validates the form: returns the first field that is wrong. */
export function findAdFault(values: AdValues): Fault<AdValues> | undefined {
  const { title, description, price, isFree, city, category } = values;
  // Blank text fails at any length. The length itself counts surrounding spaces.
  if (!title.trim() || title.length < shortestTitle)
    return { field: "title", text: "ads.create.titleTooShort" };
  if (!description.trim() || description.length < shortestDescription)
    return { field: "description", text: "ads.create.descriptionTooShort" };
  // The price is optional, so a blank one passes. A free ad skips the check because writeAd sends
  // 0 for it whatever was typed.
  if (!isFree && price.trim() && readAmount(price) === undefined)
    return { field: "price", text: "ads.create.priceFault" };
  if (!city.trim()) return { field: "city", text: "ads.create.cityRequired" };
  // Uses the same condition as writeAd, so festival values are checked exactly when they are sent.
  return category === "events" ? findFestivalFault(values) : undefined;
}

/** The body of the request. */
export const writeAd = (values: AdValues): AdRequest => ({
  ...pickFields(emptyFields, values),
  price: values.isFree ? 0 : (readAmount(values.price) ?? 0),
  photos: values.photos.map(addressOf),
  ...(values.category === "events" && writeFestival(values)),
});
