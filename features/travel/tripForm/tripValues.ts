/*
 * Converts trips between the stored record, the form and the request for saving. `fillTrip` turns
 * a record into form values, `findTripFault` checks them, and `writeTrip` builds the request. In
 * the form the number of participants is text, and the stops carry keys that don't leave it.
 */
import { pickFields } from "core/api/records";
import { addressOf, type Picture } from "core/files/pictures";
import { keyByName, newKey } from "core/query/sameRecords";
import type { Fault } from "core/ui/FormField";
import { trimTexts } from "core/words";
import { readPeople } from "../readPeople";
import type { Yatra, YatraRequest } from "../yatraRecords";

/** A place of the route. `key` only exists in the form. */
export interface Stop {
  key: string;
  name: string;
  description: string;
}

/** Form values. The cover is uploaded on saving. */
export interface TripValues {
  cover: Picture;
  title: string;
  theme: string;
  startDate: string;
  endDate: string;
  /**
   * Empty for a trip without a limit, which is stored as 0.
   */
  maxParticipants: string;
  costEstimate: string;
  description: string;
  requirements: string;
  route: Stop[];
}

/**
 * A fixed key will do for a form's first stop, but a second one needs its own, hence `createStop`.
 */
const emptyStop: Stop = { key: "first", name: "", description: "" };

export const emptyTrip: TripValues = {
  cover: "",
  title: "",
  theme: "vrindavan",
  startDate: "",
  endDate: "",
  maxParticipants: "",
  costEstimate: "",
  description: "",
  requirements: "",
  route: [emptyStop],
};

/**
 * The trip is spread first, so that the converted fields below it win. A trip without places gets
 * one blank stop to type in.
 */
export const fillTrip = (yatra: Yatra): TripValues => ({
  ...pickFields(emptyTrip, {
    ...yatra,
    cover: yatra.coverImageUrl,
    maxParticipants: yatra.maxParticipants ? String(yatra.maxParticipants) : "",
    route: yatra.routePoints.length > 0 ? fillRoute(yatra) : [emptyStop],
  }),
});

const fillRoute = ({ routePoints }: Yatra): Stop[] =>
  keyByName(
    routePoints.map(({ name, description }) => ({ name, description })),
    ({ name }) => name,
  );

export const createStop = (): Stop => ({ ...emptyStop, key: newKey() });

/**
 * Drops the form's keys and numbers the stops by position, so after the second of three is removed
 * the ids are 1 and 2.
 */
const writeRoute = (route: Stop[]): string =>
  JSON.stringify(route.map(({ key: _key, ...stop }, place) => ({ id: place + 1, ...trimTexts(stop) })));

export function findTripFault(values: TripValues): Fault<TripValues> | undefined {
  const required = ["title", "startDate", "endDate", "description"] as const;
  // Reports the first missing field in the order of the list. Spaces alone count as missing.
  const field = required.find((name) => !values[name].trim());
  if (field) return { field, text: "travel.form.required" };
  // Compares texts, which works for dates like "2027-11-01" because the year comes first. A trip
  // of one day passes.
  if (values.endDate < values.startDate) return { field: "endDate", text: "travel.form.endBeforeStart" };
  if (values.maxParticipants.trim() && readPeople(values.maxParticipants) === undefined)
    return { field: "maxParticipants", text: "common.wholeNumber" };
}

/** Converts the form values to the request. */
export function writeTrip(values: TripValues): YatraRequest {
  // Run `findTripFault` beforehand: a number that can't be read becomes 0 here, which means no
  // limit.
  const { cover, route, maxParticipants, ...words } = values;
  return {
    ...words,
    maxParticipants: readPeople(maxParticipants) ?? 0,
    coverImageUrl: addressOf(cover) || undefined,
    routePoints: writeRoute(route),
    // Required by the server, which ignores it and sets the status itself.
    status: "planning",
  };
}
