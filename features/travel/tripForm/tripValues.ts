import type { Picture } from "core/files/pictures";
import { readWholeNumber } from "core/language/readWholeNumber";
import type { Fault } from "core/ui/FormField";
import { storePhoto } from "../storePhoto";
import type { RoutePoint, Yatra, YatraRequest } from "../yatraRecords";

/** What the form holds. The cover goes out when it is saved. */
export interface TripValues {
  cover: Picture;
  title: string;
  theme: string;
  startDate: string;
  endDate: string;
  maxParticipants: string;
  costEstimate: string;
  description: string;
  requirements: string;
  route: RoutePoint[];
}

const emptyPoint: RoutePoint = { id: 1, name: "", description: "" };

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
  route: [emptyPoint],
};

export const fillTrip = (yatra: Yatra): TripValues => ({
  cover: yatra.coverImageUrl,
  title: yatra.title,
  theme: yatra.theme,
  startDate: yatra.startDate,
  endDate: yatra.endDate,
  maxParticipants: yatra.maxParticipants ? String(yatra.maxParticipants) : "",
  costEstimate: yatra.costEstimate,
  description: yatra.description,
  requirements: yatra.requirements,
  route:
    yatra.routePoints.length > 0
      ? yatra.routePoints.map((point, place) => ({ ...point, id: place + 1 }))
      : [emptyPoint],
});

export const addPoint = (route: RoutePoint[]): RoutePoint[] => [
  ...route,
  { ...emptyPoint, id: Math.max(0, ...route.map(({ id }) => id)) + 1 },
];

export function findTripFault(values: TripValues): Fault<TripValues> | undefined {
  const required = ["title", "startDate", "endDate", "description"] as const;
  const field = required.find((name) => !values[name].trim());
  if (field) return { field, text: "travel.form.required" };
  if (values.endDate < values.startDate) return { field: "endDate", text: "travel.form.endBeforeStart" };
}

export const writeNewTrip = async (values: Partial<TripValues>): Promise<YatraRequest> =>
  (await writeTrip({ ...emptyTrip, ...values })) as YatraRequest;

/** As the server takes it, once it has the cover. */
export async function writeTrip({
  cover,
  route,
  maxParticipants,
  ...words
}: Partial<TripValues>): Promise<Partial<YatraRequest>> {
  return {
    ...words,
    ...(maxParticipants !== undefined && { maxParticipants: readWholeNumber(maxParticipants) }),
    ...(cover && { coverImageUrl: await storePhoto(cover, "yatra") }),
    ...(route && { routePoints: JSON.stringify(route) }),
    // The server decides in which state a trip is, and expects this word all the same.
    status: "planning",
  };
}
