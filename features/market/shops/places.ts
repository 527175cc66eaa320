import { webMaps } from "core/map/searchMap";
import { buildValue } from "platform/buildValues";
import type { Shop } from "../marketRecords";

type Place = Pick<Shop, "name" | "address" | "city" | "latitude" | "longitude">;

const navigatorHost = () => buildValue("NAVIGATOR_HOST") || "maps.yandex.ru";

export const hasPlace = ({ latitude, longitude }: Place): boolean => latitude !== 0 && longitude !== 0;

/** The addresses that show a shop on a map, the best first. A browser knows only the last one. */
export function mapAddresses(shop: Place, system: string): string[] {
  const { latitude, longitude, address, city } = shop;
  const point = `${latitude},${longitude}`;
  const label = encodeURIComponent(shop.name);
  const query = encodeURIComponent(`${address}, ${city}`);
  const isKnown = hasPlace(shop);
  const own: Record<string, string> = isKnown
    ? { ios: `maps:0,0?q=${label}@${point}`, android: `geo:${point}?q=${point}(${label})` }
    : { ios: `maps:0,0?q=${query}`, android: `geo:0,0?q=${query}` };
  return [own[system] ?? [], `${webMaps()}/search/?api=1&query=${isKnown ? point : query}`].flat();
}

/** The addresses that lead from here to a shop by car. */
export function routeAddresses({ latitude, longitude }: Place, system: string): string[] {
  const point = `${latitude},${longitude}`;
  const navigator = `yandexmaps://${navigatorHost()}/?rtext=~${point}&rtt=auto`;
  return [system === "web" ? [] : navigator, `${webMaps()}/dir/?api=1&destination=${point}`].flat();
}
