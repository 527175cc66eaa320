/*
 * Builds what stands above the grid of cafes: status banner, running orders, two shortcut cards,
 * the search field with the code scanner, and the sort chips. Sort and search are controlled from
 * outside, so a change is reported through the callbacks and comes back as a new prop. The
 * shortcut for the user's own cafe and the running orders fetch their data themselves,
 * independently of the list.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ChipRow } from "core/ui/ChipRow";
import { IconButton } from "core/ui/IconButton";
import { SearchField } from "core/ui/SearchField";
import { WayCard, WaySkeleton } from "core/ui/WayCard";
import CirclePlus from "lucide-react-native/icons/circle-plus";
import CircleUser from "lucide-react-native/icons/circle-user";
import Flame from "lucide-react-native/icons/flame";
import MapIcon from "lucide-react-native/icons/map";
import ScanQrCode from "lucide-react-native/icons/scan-qr-code";
import Sparkles from "lucide-react-native/icons/sparkles";
import Star from "lucide-react-native/icons/star";
import { StyleSheet, View } from "react-native";
import { ownCafeQuery } from "../cafesQueries";
import { RunningOrders } from "./RunningOrders";

/**
 * One table for the chips and the Sort type. Each value is also the end of a translation key, such
 * as cafe.list.rating, so a new entry needs a text under that key, and the cafe query has to
 * accept the value too.
 */
const sorts = [
  { value: "rating", icon: Star },
  { value: "popular", icon: Flame },
  { value: "newest", icon: Sparkles },
] as const;
/**
 * Works because of "as const" above: it keeps the values as literals, so this is "rating" |
 * "popular" | "newest". Without it, the type would widen to string.
 */
export type Sort = (typeof sorts)[number]["value"];

interface Props {
  sort: Sort;
  onSort: (sort: Sort) => void;
  search: string;
  onSearch: (search: string) => void;
}

/** Header that scrolls with the list. */
export function ListHead({ sort, onSort, search, onSearch }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <GodModeStatusBanner />
      <RunningOrders />
      <View style={styles.ways}>
        <OwnCafe />
        <WayCard
          icon={MapIcon}
          title={t("cafe.list.map")}
          detail={t("cafe.list.nearby")}
          onPress={() => open("CafesMap")}
        />
      </View>
      <View style={styles.finding}>
        <View style={styles.fill}>
          <SearchField value={search} onSearch={onSearch} placeholder={t("cafe.list.searchPlaceholder")} />
        </View>
        <IconButton
          filled
          icon={ScanQrCode}
          label={t("cafe.qr.title")}
          onPress={() => open("QRScanner", { opensMenu: true })}
        />
      </View>
      <ChipRow
        solid
        options={sorts.map(({ value, icon }) => ({ value, icon, title: t(`cafe.list.${value}`) }))}
        value={sort}
        onChange={onSort}
      />
    </>
  );
}

/**
 * Leads to editing if the user has a cafe and to creating one if not.
 */
function OwnCafe() {
  const { t } = useTranslation();
  const { data: cafe } = useRead(ownCafeQuery(useUserId()));
  // Undefined means that there is no answer yet. The skeleton holds the place until then, so an
  // owner doesn't briefly see the card for creating a cafe. Once there is an answer, the id
  // decides: a null record or one without an id counts as having no cafe.
  if (cafe === undefined) return <WaySkeleton />;
  return cafe?.id ? (
    <WayCard
      icon={CircleUser}
      title={t("cafe.list.myCafe")}
      detail={t("cafe.list.manage")}
      onPress={() => open("EditCafe", { cafeId: cafe.id })}
    />
  ) : (
    <WayCard
      icon={CirclePlus}
      title={t("cafe.list.create")}
      detail={t("cafe.list.business")}
      onPress={() => open("CreateCafe")}
    />
  );
}

/**
 * The search field takes the width that the scan button leaves over.
 */
const styles = StyleSheet.create({
  finding: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  ways: { flexDirection: "row", gap: 10 },
});
