import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { IconButton } from "core/ui/IconButton";
import { SearchField } from "core/ui/SearchField";
import { Tabs } from "core/ui/Tabs";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import Footprints from "lucide-react-native/icons/footprints";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { MyTrips } from "./MyTrips";

const tabs = ["yatras", "shelters"] as const;
export type TravelTab = (typeof tabs)[number];

interface Props {
  tab: TravelTab;
  onTab: (tab: TravelTab) => void;
  search: string;
  onSearch: (search: string) => void;
  onCreate: () => void;
}

/** Stands above the cards, and scrolls with them. */
export function TravelHead({ tab, onTab, search, onSearch, onCreate }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const isTrips = tab === "yatras";
  return (
    <View style={styles.head}>
      <GodModeStatusBanner />
      <View style={styles.top}>
        <IconButton icon={ArrowLeft} label={t("common.back")} onPress={() => goBackOr("Portal")} />
        <View style={styles.titles}>
          <View style={styles.line}>
            <Footprints size={22} color={inks.accent} />
            <Text kind="title" lines={1} style={styles.title}>
              {t("travel.home.title")}
            </Text>
          </View>
          <Text kind="caption" tone="secondary" lines={2}>
            {t("travel.home.subtitle")}
          </Text>
        </View>
        <View style={[styles.add, { backgroundColor: colors.accentSoft }]}>
          <IconButton
            icon={Plus}
            label={t(isTrips ? "travel.home.createTrip" : "travel.home.addStay")}
            color={inks.accent}
            onPress={onCreate}
          />
        </View>
      </View>
      <SearchField
        value={search}
        onSearch={onSearch}
        placeholder={t(isTrips ? "travel.home.searchTrips" : "travel.home.searchStays")}
      />
      <Tabs
        tabs={tabs}
        value={tab}
        titleOf={(one) => t(one === "yatras" ? "travel.home.trips" : "travel.home.stays")}
        onChange={onTab}
      />
      {isTrips ? <MyTrips /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 14, paddingBottom: 16 },
  top: { flexDirection: "row", alignItems: "center", gap: 6, marginLeft: -8 },
  titles: { flex: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flexShrink: 1 },
  add: { borderRadius: 22 },
});
