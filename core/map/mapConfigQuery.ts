import { queryOptions } from "@tanstack/react-query";
import { mapService } from "./mapService";

/** Configuration of the map: the URL of its tiles and the colours of its markers. */
export const mapConfigQuery = (userId: number | undefined) =>
  queryOptions({ queryKey: [userId, "map", "config"], queryFn: mapService.getTileConfig });
