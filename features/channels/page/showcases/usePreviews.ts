/*
 * Loads the items that a showcase previews, through a query cached by user, channel, showcase and
 * tradition. The filter, as read by readShowcaseChoice, decides between two ways: ids picked one
 * by one are loaded singly, otherwise the first page of a listing is requested with the rest of
 * the filter.
 */
import { keepPreviousData } from "@tanstack/react-query";
import { isGone } from "core/api/failure";
import { type TraditionFilter, useTradition } from "core/godMode/useTradition";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketService, type Product } from "features/market";
import { type BookableService, servicesService } from "features/services";
import type { ChannelShowcase } from "../../channelRecords";
import { channelsKeys } from "../../channelsQueries";
import { readShowcaseChoice, type ShowcaseChoice } from "./showcaseFilter";

interface Previews {
  products?: Product[];
  services?: BookableService[];
}

/** Loads the first products or services of a showcase. */
export function usePreviews(channelId: number, { ID, kind, filterJson }: ChannelShowcase) {
  const tradition = useTradition();
  // The request depends on tradition, kind and filterJson, so they belong in the key. A change to
  // one of them loads anew, while the previous rows stay in view as placeholder data.
  return useRead({
    queryKey: [
      ...channelsKeys.channel(useUserId(), channelId),
      "showcase",
      ID,
      { tradition, kind, filterJson },
    ],
    queryFn: () => loadPreviews({ math: tradition, ...readShowcaseChoice({ kind, filterJson }) }),
    placeholderData: keepPreviousData,
  });
}

async function loadPreviews({
  kind,
  ids,
  shopId,
  ...query
}: ShowcaseChoice & TraditionFilter): Promise<Previews> {
  if (kind === "services") {
    if (ids.length > 0) return { services: await loadChosen(ids, servicesService.getServiceById) };
    // The destructuring above took shopId out of query, so only the products request below
    // receives it.
    return { services: (await servicesService.getServices({ page: 1, ...query })).services };
  }
  if (ids.length > 0) return { products: await loadChosen(ids, marketService.getProduct) };
  return { products: (await marketService.getProducts({ page: 1, shopId, ...query })).products };
}

/** Skips items that are deleted or fail to load. Rejects only if nothing could be loaded. */
async function loadChosen<Item>(ids: number[], load: (id: number) => Promise<Item>): Promise<Item[]> {
  const answers = await Promise.allSettled(ids.map(load));
  const items = answers.flatMap((answer) => (answer.status === "fulfilled" ? [answer.value] : []));
  // An item that is gone doesn't count as a failure. If items 5 and 3 are both gone, the result is
  // an empty list. If 5 is gone and 3 fails for another reason, the error of 3 is thrown.
  const failure = answers.find((answer) => answer.status === "rejected" && !isGone(answer.reason));
  if (items.length === 0 && failure?.status === "rejected") throw failure.reason;
  return items;
}
