/*
 * Lays out the feed through PagedList and supplies what appears while it loads or when it is
 * empty. The query and the items pass through unchanged, and the empty state offers a reset only
 * if the parent gave one, as there is nothing to reset without a filter or search.
 */
import { useTranslation } from "core/language/useTranslation";
import { addButtonSpace } from "core/ui/AddButton";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Skeleton } from "core/ui/Skeleton";
import { Empty } from "core/ui/states";
import PartyPopper from "lucide-react-native/icons/party-popper";
import type { ComponentProps } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { FestivalItem } from "../festivalRecords";
import { FestivalCard } from "./FestivalCard";

interface Props extends Pick<ComponentProps<typeof PagedList<FestivalItem>>, "query" | "items"> {
  /** Missing if no filter is set. */
  onResetFilters?: () => void;
}

/**
 * A column needs 340 points of window width: 800 gives floor(2.35) = 2 columns. On a screen of 320
 * the division gives 0, which Math.max raises to 1.
 */
export function FestivalFeedList({ query, items, onResetFilters }: Props) {
  const { t } = useTranslation();
  return (
    <PagedList
      query={query}
      items={items}
      renderItem={(festival) => <FestivalCard festival={festival} />}
      columns={Math.max(1, Math.floor(useWindowDimensions().width / 340))}
      gap={12}
      endSpace={addButtonSpace}
      loading={<FeedSkeleton />}
      empty={
        <Empty icon={PartyPopper} title={t("ads.festivals.emptyFeed")}>
          {onResetFilters ? (
            <Button kind="secondary" title={t("ads.festivals.resetFilters")} onPress={onResetFilters} />
          ) : null}
        </Empty>
      }
    />
  );
}

/**
 * Uses the same gap of 12 as the list.
 */
function FeedSkeleton() {
  return (
    <View style={styles.cards}>
      {[1, 2, 3].map((card) => (
        <Skeleton key={card} height={190} borderRadius={18} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: 12, paddingHorizontal: 6 } });
