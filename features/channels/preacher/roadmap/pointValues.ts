import { detectDeviceTimezone, moveWallTime } from "core/language/wallTime";
import type { Fault } from "core/ui/FormField";
import type { RoadmapPoint } from "../../channelRecords";
import type { PointRequest } from "../../channelService";

/** A stop as the form holds it. */
export type PointValues = Omit<RoadmapPoint, "id" | "mapUrl">;

export const emptyPoint: PointValues = {
  title: "",
  status: "future",
  city: "",
  address: "",
  eventAt: "",
  timezone: detectDeviceTimezone(),
  note: "",
  latitude: undefined,
  longitude: undefined,
};

export const readPoint = ({ id, mapUrl, ...values }: RoadmapPoint): PointValues => values;

/** The stored coordinates no longer match once the city or address is edited. */
export const typePlace = (place: Partial<Pick<PointValues, "city" | "address">>): Partial<PointValues> => ({
  ...place,
  latitude: undefined,
  longitude: undefined,
});

/** Keeps the entered wall-clock time when the timezone changes. */
export const moveHour = (
  { eventAt, timezone: from }: PointValues,
  timezone: string,
): Partial<PointValues> => ({
  timezone,
  eventAt: eventAt && moveWallTime(eventAt, from, timezone),
});

export const findFault = ({ title }: PointValues): Fault<PointValues> | undefined =>
  title.trim().length < 2
    ? { field: "title", text: "portal.channelRoadmapManage.alerts.invalidTitle" }
    : undefined;

/** If the place reads as stored, its coordinates are kept, even if it was edited in between. */
export const writePoint = (
  { eventAt, timezone, ...values }: PointValues,
  stored?: PointValues,
): PointRequest => ({
  ...values,
  ...(stored && isSamePlace(values, stored) && { latitude: stored.latitude, longitude: stored.longitude }),
  title: values.title.trim(),
  city: values.city.trim(),
  address: values.address.trim(),
  note: values.note.trim(),
  eventAt: eventAt || undefined,
  timezone: eventAt ? timezone : undefined,
});

const isSamePlace = (one: Pick<PointValues, "city" | "address">, other: typeof one) =>
  one.city === other.city && one.address === other.address;
