/*
 * Opens the page of a festival or its place on a map, and shows a message if that isn't possible.
 * These are plain functions called from press handlers, where hooks can't run, so the translation
 * comes from getTranslation at the moment of the call.
 */
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { searchMap } from "core/map/searchMap";
import { open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { showProblem } from "core/ui/showProblem";
import type { FestivalItem } from "../festivalRecords";
import { findPlace } from "../festivals";

/** Opens the page of a festival: its ad, else the preacher's channel, else the service. */
export function openFestival({ adId, channelId, serviceId }: FestivalItem): void {
  if (adId) open("AdDetail", { adId });
  else if (channelId) open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  else if (serviceId) open("ServiceDetail", { serviceId });
  else showMessage("ads.festivals.cannotOpenDetails");
}

export async function openOnMap(festival: FestivalItem): Promise<void> {
  const place = findPlace(festival);
  // An unknown place skips openAddress, and ends in the same message as an address that didn't
  // open.
  const isOpen = place !== "" && (await openAddress(searchMap(place)));
  if (!isOpen) showMessage("ads.festivals.mapNotAvailable");
}

function showMessage(text: TextKey & `ads.festivals.${string}`) {
  const { t } = getTranslation();
  void showProblem(t(text));
}
