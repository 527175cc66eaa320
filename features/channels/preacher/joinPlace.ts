import type { RoadmapPoint } from "../channelRecords";

/** Where a stop is, as people say it: "Pune, 12 Temple Road". Empty where nobody knows. */
export function joinPlace({ city, address }: Pick<RoadmapPoint, "city" | "address">): string {
  const parts = [city, ...address.split(",")].map((part) => part.trim()).filter(Boolean);
  const isNamedLater = parts.indexOf(parts[0] ?? "", 1) > 0; // addresses picked from the map name their city
  return parts.slice(isNamedLater ? 1 : 0).join(", ");
}
