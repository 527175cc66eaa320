import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import type { ConnectCommunity } from "../connectRecords";

/** Type and city of a community: "Singing circle • Online". */
export function useCommunityLine({ communityType, city }: ConnectCommunity): string {
  const { t } = useTranslation();
  const names = usePlaceNames();
  return `${communityType} • ${names.city(city) || t("portal.connect.labels.online")}`;
}
