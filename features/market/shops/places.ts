/*
 * Builds ordered lists of links that show a shop on a map or lead to it. Exact coordinates are
 * preferred; otherwise the written address is used as a search text. A web link ends each list as
 * the fallback, and the caller is expected to try the links in order.
 */
import { hasPlace } from "core/map/hasPlace";
import { webMaps } from "core/map/searchMap";
import { buildValue } from "platform/buildValues";
import type { Shop } from "../marketRecords";

type Place = Pick<Shop, "name" | "address" | "city" | "latitude" | "longitude" | "isApproximate">;

const navigatorHost = () => buildValue("NAVIGATOR_HOST") || "maps.yandex.ru";

/** Map links of a shop, best first. Browsers only support the last one. */
export function mapAddresses(shop: Place, system: string): string[] {
  const { latitude, longitude, isApproximate } = shop;
  const point = `${latitude},${longitude}`;
  const label = encodeURIComponent(shop.name);
  const query = encodeURIComponent(writeAddress(shop));
  // Approximate coordinates would put the pin in the wrong place, so they are treated like missing
  // ones.
  const isKnown = hasPlace(shop) && !isApproximate;
  const own: Record<string, string> = isKnown
    ? { ios: `maps:0,0?q=${label}@${point}`, android: `geo:${point}?q=${point}(${label})` }
    : { ios: `maps:0,0?q=${query}`, android: `geo:0,0?q=${query}` };
  // For a system without its own link, such as "web", the empty array vanishes in `flat()` and
  // only the web link remains.
  return [own[system] ?? [], `${webMaps()}/search/?api=1&query=${isKnown ? point : query}`].flat();
}

/**
 * Skips empty parts, so a shop without a street gives just "Pune" and not ", Pune".
 */
const writeAddress = ({ address, city }: Place) => [address, city].filter(Boolean).join(", ");

/** Links for driving directions to a shop, best first. Navigation apps only accept coordinates. */
export function routeAddresses(shop: Place, system: string): string[] {
  // The coordinates are used unchecked here: callers must make sure with `hasPlace` that the shop
  // has some.
  const { latitude, longitude, isApproximate } = shop;
  if (isApproximate) return [`${webMaps()}/dir/?api=1&destination=${encodeURIComponent(writeAddress(shop))}`];
  const point = `${latitude},${longitude}`;
  const navigator = `yandexmaps://${navigatorHost()}/?rtext=~${point}&rtt=auto`;
  return [system === "web" ? [] : navigator, `${webMaps()}/dir/?api=1&destination=${point}`].flat();
}
