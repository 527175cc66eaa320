/*
 * Chooses the address for seminars on site and the link for others. If that is missing or empty, a
 * translated notice takes its place.
 */
import { useTranslation } from "core/language/useTranslation";
import type { BookableService } from "features/services";
import { isOffline } from "./useSeminars";

/** Returns a function for a seminar's address or link. */
export function useVenue(): (service: BookableService) => string {
  const { t } = useTranslation();
  return (service) =>
    isOffline(service)
      ? service.offlineAddress || t("portal.sadhuSangaHub.addressPending")
      : service.channelLink || t("portal.sadhuSangaHub.linkAfterBooking");
}
