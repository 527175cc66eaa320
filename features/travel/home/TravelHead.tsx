/*
 * Draws what stands above the travel list: a status banner, the title bar with its create button,
 * the search field, the tab switch and, on the trips tab, the MyTrips block. It keeps no state of
 * its own. The tab and the search text come in as props and changes go back through the callbacks,
 * so the parent decides what is queried.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { SearchField } from "core/ui/SearchField";
import { Tabs } from "core/ui/Tabs";
import Footprints from "lucide-react-native/icons/footprints";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { MyTrips } from "./MyTrips";

/**
 * TravelTab is derived from this list, so a tab added here widens the type, and the tests for
 * "yatras" below would treat the new one as stays.
 */
const tabs = ["yatras", "shelters"] as const;
export type TravelTab = (typeof tabs)[number];

interface Props {
  tab: TravelTab;
  onTab: (tab: TravelTab) => void;
  search: string;
  onSearch: (search: string) => void;
  /**
   * Label of the plus button. It has to fit what onCreate opens on the current tab.
   */
  createTitle: string;
  onCreate: () => void;
}

/** Header that scrolls with the list. */
export function TravelHead({ tab, onTab, search, onSearch, createTitle, onCreate }: Props) {
  const { t } = useTranslation();
  const isTrips = tab === "yatras";
  return (
    <View style={styles.head}>
      <GodModeStatusBanner />
      <View style={styles.top}>
        <Header
          title={t("travel.home.title")}
          icon={Footprints}
          detail={t("travel.home.subtitle")}
          onBack={() => goBackOr("Portal")}
          actions={<IconButton filled icon={Plus} label={createTitle} onPress={onCreate} />}
        />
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
  head: { gap: 14 },
  // Cancels the list's padding, so that the back button sits at the edge.
  top: { marginHorizontal: -16, marginTop: -8 },
});
