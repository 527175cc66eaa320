import { defaultTimeZone, detectDeviceTimezone, moveWallTime } from "core/language/wallTime";
import type { Fault } from "core/ui/FormField";
import type { FestivalDetails } from "../festivalRecords";
import { maxLinks } from "./guests/guests";

/** What the form of an ad holds of its festival. */
export interface FestivalValues extends Required<FestivalDetails> {
  hasEnd: boolean;
}

/** `now` is when the form was opened. Most festivals take place in the time zone of their author. */
export const emptyFestival = (now: number): FestivalValues => ({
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

/** Where the ad has no times, the form shows those of a new festival. */
export function fillFestival(details: FestivalDetails, now: number): FestivalValues {
  const empty = emptyFestival(now);
  return {
    festivalStartAt: readMoment(details.festivalStartAt) ?? empty.festivalStartAt,
    festivalEndAt: readMoment(details.festivalEndAt) ?? empty.festivalEndAt,
    hasEnd: readMoment(details.festivalEndAt) !== undefined,
    festivalTimezone: details.festivalTimezone,
    organizerName: details.organizerName,
    organizerContact: details.organizerContact,
    venueName: details.venueName,
    venueAddress: details.venueAddress,
    preacherChannelIds: details.preacherChannelIds,
    linkedServiceIds: details.linkedServiceIds,
  };
}

const readMoment = (text = "") => (Number.isNaN(Date.parse(text)) ? undefined : text);

/** In another time zone the hours stay as they were entered: a festival at 18:00 begins at 18:00 there. */
export function moveFestival(values: FestivalValues, festivalTimezone: string): Partial<FestivalValues> {
  const move = (moment: string) => moveWallTime(moment, values.festivalTimezone, festivalTimezone);
  return {
    festivalTimezone,
    festivalStartAt: move(values.festivalStartAt),
    festivalEndAt: move(values.festivalEndAt),
  };
}

export function findFestivalFault(values: FestivalValues): Fault<FestivalValues> | undefined {
  const { hasEnd, festivalStartAt, festivalEndAt } = values;
  return hasEnd && Date.parse(festivalEndAt) < Date.parse(festivalStartAt)
    ? { field: "festivalEndAt", text: "ads.create.endBeforeStart" }
    : undefined;
}

/** The request's fields. */
export const writeFestival = (values: FestivalValues): FestivalDetails => ({
  festivalStartAt: values.festivalStartAt,
  festivalEndAt: values.hasEnd ? values.festivalEndAt : undefined,
  festivalTimezone: values.festivalTimezone || defaultTimeZone,
  organizerName: values.organizerName,
  organizerContact: values.organizerContact,
  venueName: values.venueName,
  venueAddress: values.venueAddress,
  preacherChannelIds: [...new Set(values.preacherChannelIds)].slice(0, maxLinks),
  linkedServiceIds: [...new Set(values.linkedServiceIds)].slice(0, maxLinks),
});
