import { queryOptions } from "@tanstack/react-query";
import { mapService } from "./mapService";

/** Where the map's pictures come from, and the colours of what stands on it. */
export const mapConfigQuery = (userId: number | undefined) =>
  queryOptions({ queryKey: [userId, "map", "config"], queryFn: mapService.getTileConfig });
