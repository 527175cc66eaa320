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

/** The fields of a query result that the list uses, paginated or not. */
interface ListQuery {
  isPending: boolean;
  isError: boolean;
  error: unknown;
  fetchStatus: "fetching" | "paused" | "idle";
  refetch: () => Promise<unknown>;
  /** The items belong to the previous filter. */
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
  /** Key of an item. Not needed for records with an `ID` or `id`. */
  keyOf?: (item: Item) => string | number;
  emptyText?: string;
  /** Replaces the default error text. */
  failedText?: string;
  /** Replaces the spinner while the first items load. */
  loading?: ReactElement;
  /** Replaces the default empty state. */
  empty?: ReactElement;
  /** Scrolls with the list. Its parts have the same gap as the rows. */
  header?: ReactElement;
  gap?: number;
  /** Horizontal padding. */
  inset?: number;
  /** Padding below the last item, e.g. for a floating button. */
  endSpace?: number;
  columns?: number;
  /** Set this if the rows have neither state nor actions. It halves the work of scrolling. */
  isPlain?: boolean;
  /** Recycles rows, unless it is false. */
  isFast?: boolean;
  /** Called with the scroll offset. */
  onScroll?: (offset: number) => void;
  /** Called with the index of the first row that is mostly visible, or undefined. */
  onView?: (place: number | undefined) => void;
  /** For scrolling by code. */
  scroller?: Ref<FlashListRef<Item>>;
}

const viewability = { itemVisiblePercentThreshold: 70 };

/**
 * List with infinite scrolling. Includes the loading, error and empty states, pull-to-refresh and loading further
 * pages.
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
  // Defined here, as an inline function would be new on each render, and re-render every row.
  const renderRow = ({ item, index }: { item: Item; index: number }) => (
    // Rows are recycled; the key resets their state for another record.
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
          // The empty state adds the gap to the first row, but not below a header that renders nothing.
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
          // New items at the top don't move the rows that the user is reading, but are visible if the list is at the
          // top.
          maintainVisibleContentPosition={{ disabled: isAtTop }}
          scrollEventThrottle={64}
          {...refresh}
          onScroll={(event) => {
            const offset = event.nativeEvent.contentOffset.y;
            setAtTop(offset <= 0);
            props.onScroll?.(offset);
            refresh.onScroll?.(event);
          }}
          viewabilityConfig={viewability}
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

/** Offline, the new results won't load soon, so the previous ones are replaced with a message. */
const isWaiting = ({ isPlaceholderData, fetchStatus }: ListQuery): boolean =>
  isPlaceholderData === true && fetchStatus === "paused";

function Nothing<Item>({ query, loading, empty, emptyText, failedText }: Props<Item>) {
  const { t } = useTranslation();
  // A filter may have removed all loaded items, but match some on the next page. An empty list never fires `onEndReached`.
  const isSearching = canGrow(query);
  const loadNext = useEffectEvent(() => void query.fetchNextPage?.());
  useEffect(() => {
    if (isSearching) loadNext();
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
  if (key === undefined) throw new Error("PagedList: keyOf is required for records without an id");
  return key;
}

/** A record that moved to another page between two requests would be listed twice. */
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
