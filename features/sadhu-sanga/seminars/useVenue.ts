import { useTranslation } from "core/language/useTranslation";
import type { BookableService } from "features/services";
import { isOffline } from "./useSeminars";

/** Where a seminar takes place, or how to get there from home. */
export function useVenue(): (service: BookableService) => string {
  const { t } = useTranslation();
  return (service) =>
    isOffline(service)
      ? service.offlineAddress || t("portal.sadhuSangaHub.addressPending")
      : service.channelLink || t("portal.sadhuSangaHub.linkAfterBooking");
}
