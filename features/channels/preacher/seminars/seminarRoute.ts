import { searchMap } from "core/map/searchMap";
import type { BookableService } from "features/services";
import { openMap } from "../openMap";

type Place = Pick<BookableService, "offlineAddress" | "offlineLat" | "offlineLng">;

/** Empty if the seminar has no location. */
function findSeminarAddress({ offlineAddress, offlineLat, offlineLng }: Place): string {
  if (offlineLat !== undefined && offlineLng !== undefined) return searchMap(`${offlineLat},${offlineLng}`);
  return offlineAddress.trim() && searchMap(offlineAddress.trim());
}

export const showSeminarRoute = (service: Place) =>
  openMap(findSeminarAddress(service), {
    title: "portal.channelDetailsSadhu.alerts.routeTitle",
    missing: "portal.channelDetailsSadhu.alerts.routeAddressMissing",
  });
