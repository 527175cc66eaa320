/*
 * Keeps one table that ties each marker type to its title, icon, theme colour, filter key and
 * details screen. The lookups take plain strings, so `iconOf` and `colorOf` fall back to a neutral
 * look for a type that isn't in the table. `drawPoints` and `usePoints` read the table itself, so
 * an entry here also decides the colour on the map page and the categories that are requested.
 */
import type { MapMarker, MapMarkerType } from "core/map/map.types";
import { open } from "core/navigation/open";
import type { Theme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Coffee from "lucide-react-native/icons/coffee";
import MapPin from "lucide-react-native/icons/map-pin";
import Store from "lucide-react-native/icons/store";
import Tag from "lucide-react-native/icons/tag";
import User from "lucide-react-native/icons/user";
import type { MapFilters } from "./routes";

interface Kind {
  type: MapMarkerType;
  title: "map.people" | "map.shops" | "map.ads" | "map.cafes";
  icon: LucideIcon;
  color: "accent" | "success" | "danger" | "warning";
  /**
   * `usePoints` leaves the type out only if this filter is exactly false, so a missing value still
   * shows it.
   */
  filter: keyof MapFilters;
  open: (id: number) => void;
}

/** Types of points, in the order of the filters. */
export const kinds: Kind[] = [
  {
    type: "user",
    title: "map.people",
    icon: User,
    color: "accent",
    filter: "showUsers",
    open: (userId) => open("ContactProfile", { userId }),
  },
  {
    type: "shop",
    title: "map.shops",
    icon: Store,
    color: "success",
    filter: "showShops",
    open: (shopId) => open("ShopDetails", { shopId }),
  },
  {
    type: "ad",
    title: "map.ads",
    icon: Tag,
    color: "danger",
    filter: "showAds",
    open: (adId) => open("AdDetail", { adId }),
  },
  {
    type: "cafe",
    title: "map.cafes",
    icon: Coffee,
    color: "warning",
    filter: "showCafes",
    open: (cafeId) => open("CafeDetail", { cafeId }),
  },
];

const findKind = (type: string): Kind | undefined => kinds.find((kind) => kind.type === type);

export const iconOf = (type: string): LucideIcon => findKind(type)?.icon ?? MapPin;

/**
 * Unknown types get `textSecondary`, the same fallback that `drawPoint` uses on the map page.
 */
export const colorOf = (type: string, { colors }: Pick<Theme, "colors">): string =>
  colors[findKind(type)?.color ?? "textSecondary"];

/** Opens the details of a person, shop, ad or cafe. Does nothing for unknown types. */
export const openPoint = ({ type, id }: Pick<MapMarker, "type" | "id">): void => findKind(type)?.open(id);
