import { useInstantValue } from "core/query/useInstantValue";
import type { Ad } from "./adRecords";
import { adsService } from "./adsService";

/** The heart of an ad, the same wherever the ad is shown (an optimistic update). */
export function useFavorite({ ID, isFavorite, askedAt }: Ad) {
  const send = (wanted: boolean) => adsService.setFavorite(ID, wanted);
  const [isMarked, change] = useInstantValue(`favorite ad ${ID}`, isFavorite, askedAt, send);
  return { isFavorite: isMarked, toggle: () => change(!isMarked) };
}
