import { FlashList, type FlashListRef, shouldUseFlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { type ReactElement, type ReactNode, type Ref, useEffect, useEffectEvent, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "./Button";
import { column } from "./column";
import { PullToRefresh } from "./PullToRefresh";
import { Empty, ReadState } from "./states";
import { useTheme } from "./useTheme";

/** What the list needs to know of a query, paged or not. */
interface ListQuery {
  isPending: boolean;
  isError: boolean;
  error: unknown;
  fetchStatus: "fetching" | "paused" | "idle";
  refetch: () => Promise<unknown>;
  /** What it has is still the answer to an earlier choice. */
  isPlaceholderData?: boolean;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: () => Promise<unknown>;
}

interface Props<Item> {
  query: ListQuery;
  items: Item[] | undefined;
  renderItem: (item: Item, index: number) => ReactElement;
  /** Tells one record from another. Records with an `ID` or `id` need none. */
  keyOf?: (item: Item) => string | number;
  emptyText?: string;
  /** Says what could not be loaded, in place of the usual words. */
  failedText?: string;
  /** Stands in place of the spinner while the first records are on their way. */
  loading?: ReactElement;
  /** Stands in place of the usual words when there is nothing. */
  empty?: ReactElement;
  /** Scrolls with the list. Its parts, and the first row, stand as far apart as the rows do. */
  header?: ReactElement;
  gap?: number;
  /** Space at both sides. */
  inset?: number;
  /** Space below the last record: for a button that floats there. */
  endSpace?: number;
  columns?: number;
  /** Its rows only show their record: no state, no action of their own. Scrolling then takes half the work. */
  isPlain?: boolean;
  /** Uses rows again that have left the screen, unless it is false. */
  isFast?: boolean;
  /** Told how far the list was scrolled. */
  onScroll?: (offset: number) => void;
  /** Told the first row of which most can be seen, by its place; none when there is no such row. */
  onView?: (place: number | undefined) => void;
  /** For whoever scrolls the list by itself. */
  scroller?: Ref<FlashListRef<Item>>;
}

const mostOfIt = { itemVisiblePercentThreshold: 70 };

/**
 * Whatever is read page by page (infinite scroll): loading, failed, empty, refresh and the next page are drawn here,
 * once.
 */
export function PagedList<Item>(props: Props<Item>) {
  const {
    query,
    items,
    renderItem,
    keyOf = recordKey,
    header,
    gap = 10,
    inset = 16,
    endSpace = 24,
    columns,
    isPlain,
    isFast,
    onView,
    scroller,
  } = props;
  const { bottom } = useSafeAreaInsets();
  const [isAtTop, setAtTop] = useState(true);
  const side = columns ? gap / 2 : 0;
  const place = columns ? undefined : column;
  const isLate = isWaiting(query);
  const isOld = query.isPlaceholderData === true;
  const rows = isLate ? [] : dropRepeated(items ?? [], keyOf);
  // Made here and not among the list's settings, where it would be another function each time, and draw every row anew.
  const renderRow = ({ item, index }: { item: Item; index: number }) => (
    // Rows are used again for other records; the key keeps the state of one from showing in the next.
    <View
      key={isPlain ? undefined : keyOf(item)}
      style={[place, { paddingBottom: gap, paddingHorizontal: side }, isOld && styles.old]}
    >
      {renderItem(item, index)}
    </View>
  );
  return (
    <PullToRefresh onRefresh={query.refetch}>
      {(refresh) => (
        <FlashList
          ref={scroller}
          data={rows}
          numColumns={columns}
          maxItemsInRecyclePool={shouldUseFlashList(isFast) ? undefined : 0}
          keyExtractor={(item: Item) => String(keyOf(item))}
          renderItem={renderRow}
          ListHeaderComponent={
            header && (
              <>
                {header}
                <View />
              </>
            )
          }
          // The empty view keeps the first row away, but not from a header that shows nothing.
          ListHeaderComponentStyle={[place, { gap, paddingHorizontal: side }]}
          ListEmptyComponent={<Nothing {...props} />}
          ListFooterComponent={rows.length > 0 ? <NextPage query={query} /> : null}
          growsAt={query.hasNextPage && !query.isError && query.fetchStatus !== "paused" && "end"}
          onEndReachedThreshold={1}
          onEndReached={() => {
            if (canGrow(query)) void query.fetchNextPage?.();
          }}
          contentContainerStyle={{
            paddingHorizontal: inset - side,
            paddingTop: 8,
            paddingBottom: endSpace + bottom,
          }}
          keyboardShouldPersistTaps="handled"
          // What comes above moves nothing under the eyes of who reads further down, and is seen by who stands at the top.
          maintainVisibleContentPosition={{ disabled: isAtTop }}
          scrollEventThrottle={64}
          {...refresh}
          onScroll={(event) => {
            const offset = event.nativeEvent.contentOffset.y;
            setAtTop(offset <= 0);
            props.onScroll?.(offset);
            refresh.onScroll?.(event);
          }}
          viewabilityConfig={mostOfIt}
          onViewableItemsChanged={
            onView && (({ viewableItems: [first] }) => onView(first?.index ?? undefined))
          }
        />
      )}
    </PullToRefresh>
  );
}

const canGrow = ({ hasNextPage, isPlaceholderData, isFetchingNextPage, isError }: ListQuery): boolean =>
  hasNextPage === true && !isPlaceholderData && !isFetchingNextPage && !isError;

/** Without a line the answer won't come soon: that has to be said in place of the last one. */
const isWaiting = ({ isPlaceholderData, fetchStatus }: ListQuery): boolean =>
  isPlaceholderData === true && fetchStatus === "paused";

function Nothing<Item>({ query, loading, empty, emptyText, failedText }: Props<Item>) {
  const { t } = useTranslation();
  // Of those that are read a later one may still fit what people have chosen. A list without rows never reaches its end.
  const isSearching = canGrow(query);
  const readOn = useEffectEvent(() => void query.fetchNextPage?.());
  useEffect(() => {
    if (isSearching) readOn();
  }, [isSearching]);
  if (query.isPending || query.isError || query.hasNextPage || isWaiting(query))
    return <ReadState query={query} loading={loading} failedText={failedText} />;
  return empty ?? <Empty title={emptyText ?? t("app.empty")} />;
}

function NextPage({ query }: { query: ListQuery }): ReactNode {
  const { t } = useTranslation();
  const { colors } = useTheme();
  if (query.isFetchingNextPage) return <ActivityIndicator style={styles.next} color={colors.accent} />;
  if (!query.isFetchNextPageError) return null;
  return (
    <View style={styles.next}>
      <Button kind="quiet" title={t("common.retry")} onPress={() => void query.fetchNextPage?.()} />
    </View>
  );
}

function recordKey(item: unknown): string | number {
  const record = item as { ID?: number; id?: number | string };
  const key = record.ID ?? record.id;
  if (key === undefined) throw new Error("PagedList: records without an id need keyOf");
  return key;
}

/** A record that moved between two pages while they were read would stand there twice. */
export function dropRepeated<Item>(items: Item[], keyOf: (item: Item) => string | number): Item[] {
  const seen = new Set<string | number>();
  return items.filter((item) => {
    const key = keyOf(item);
    if (seen.has(key)) return false;
    seen.add(key);
    return true;
  });
}

const styles = StyleSheet.create({
  next: { padding: 16, alignItems: "center" },
  old: { opacity: 0.5 },
});
