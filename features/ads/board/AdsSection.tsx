/*
 * Draws the board of ads for one tab as a paged list of cards, headed by the tabs and the
 * categories. Tab, filters and search come in as props and changes go out through callbacks, so
 * the section holds no state of its own. useBoard turns the three into a query and one flat list,
 * which is laid out in as many columns as the window fits.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { addButtonSpace } from "core/ui/AddButton";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import Inbox from "lucide-react-native/icons/inbox";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { type AdTab, AdTabSwitcher } from "../AdTabSwitcher";
import { CategoryPills } from "../CategoryPills";
import { type AdFilters, categoryFilters, noFilters } from "../filters/adFilters";
import { AdCard } from "./AdCard";
import { AdsSkeleton } from "./AdsSkeleton";
import { useBoard } from "./useBoard";

interface Props {
  tab: AdTab;
  onTab: (tab: AdTab) => void;
  filters: AdFilters;
  onFilters: (filters: AdFilters) => void;
  search: string;
}

export function AdsSection({ tab, onTab, filters, onFilters, search }: Props) {
  const { query, ads } = useBoard(tab, filters, search);
  // One column for each full 340 of width: 800 gives 2. A window of 320 would give 0 without the
  // lower bound.
  const columns = Math.max(1, Math.floor(useWindowDimensions().width / 340));
  // Compares by content, since filters set back by hand are a new object with the old values. The
  // text depends on the order of keys, which spreading an existing object keeps. The own tab isn't
  // filtered, so it never counts as narrowed.
  const isNarrowed = tab !== "my" && JSON.stringify(filters) !== JSON.stringify(noFilters);
  return (
    <PagedList
      query={query}
      items={ads}
      renderItem={(ad) => <AdCard ad={ad} />}
      columns={columns}
      gap={14}
      endSpace={addButtonSpace}
      header={
        <View style={styles.head}>
          <AdTabSwitcher tabs={["looking", "offering", "my"]} activeTab={tab} onTabChange={onTab} />
          <GodModeStatusBanner />
          {tab === "my" ? null : (
            <CategoryPills
              categories={categoryFilters}
              selected={filters.category}
              onSelect={(category) => onFilters({ ...filters, category })}
            />
          )}
        </View>
      }
      loading={<AdsSkeleton columns={columns} />}
      empty={
        <NoAds
          isSearch={isNarrowed || (tab !== "my" && search.trim() !== "")}
          onReset={isNarrowed ? () => onFilters(noFilters) : undefined}
        />
      }
    />
  );
}

/**
 * A search alone changes the title but brings no button, as the reset clears the filters and not
 * the search text.
 */
function NoAds({ isSearch, onReset }: { isSearch: boolean; onReset?: () => void }) {
  const { t } = useTranslation();
  return (
    <Empty icon={Inbox} title={t(isSearch ? "common.nothingFound" : "ads.noAds")}>
      {onReset ? <Button kind="secondary" title={t("ads.festivals.resetFilters")} onPress={onReset} /> : null}
    </Empty>
  );
}

const styles = StyleSheet.create({ head: { gap: 12 } });
