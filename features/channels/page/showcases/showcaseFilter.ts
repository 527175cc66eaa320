import type { ChannelShowcase } from "../../channelRecords";
import { parseObject } from "../../postMedia";
import { toPositiveInt } from "../../toPositiveInt";

export interface ShowcaseChoice {
  kind: "services" | "products";
  /** Products or services picked one by one. If empty, category and shop apply. */
  ids: number[];
  category?: string;
  shopId?: number;
  limit: number;
}

const defaultLimit = 4;
const highestLimit = 12;

/** Reads a showcase's filter, which the team may have typed by hand. */
export function readShowcaseChoice({
  kind,
  filterJson,
}: Pick<ChannelShowcase, "kind" | "filterJson">): ShowcaseChoice {
  const filter = parseObject(filterJson);
  const isOfServices = kind.toLowerCase().includes("service");
  const wished = toPositiveInt(filter.limit);
  const limit = wished >= 1 && wished <= highestLimit ? wished : defaultLimit;
  const ids: unknown = isOfServices ? filter.serviceIds : filter.productIds;
  return {
    kind: isOfServices ? "services" : "products",
    ids: [...new Set(Array.isArray(ids) ? ids.map(toPositiveInt).filter((id) => id > 0) : [])].slice(
      0,
      limit,
    ),
    category: typeof filter.category === "string" && filter.category ? filter.category : undefined,
    shopId: toPositiveInt(filter.shopId) || undefined,
    limit,
  };
}
