import type { FlashListProps } from "@shopify/flash-list";
import { findStep } from "core/navigation/groupKeys";
import {
  createContext,
  type KeyboardEvent,
  type Ref,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
} from "react";
import type { View } from "react-native";
import { DrawnRows, type GrowingEnd } from "./DrawnRows";

export const RowsContext = createContext<DrawnRows | undefined>(undefined);

/** Whoever goes through a list with the keyboard keeps their place, whatever the list draws meanwhile. */
export function useRowKeys<Item>(
  list: FlashListProps<Item>,
  growsAt?: GrowingEnd,
): [DrawnRows, Partial<FlashListProps<Item>>] {
  const { data, keyExtractor, getItemType, onCommitLayoutEffect, maintainVisibleContentPosition } = list;
  const [rows] = useState(() => new DrawnRows());
  useEffect(() => rows.beginInSight(), [rows]);
  const [heldKey, setHeldKey] = useState<string>();
  const length = data?.length ?? 0;
  const keyOf = (item: Item, place: number) => keyExtractor?.(item, place) ?? String(place);
  const records = {
    hasMore: (place: number) => (place < 0 ? growsAt === "start" : place < length || growsAt === "end"),
    findHeld: () => data?.findIndex((item, place) => keyOf(item, place) === heldKey) ?? -1,
  };
  // Whoever follows the newest would be taken there.
  const isFollowing = maintainVisibleContentPosition?.autoscrollToBottomThreshold !== undefined;

  const keys = {
    data: isFollowing ? data : lookAnew(data, heldKey),
    // Of a kind of its own, the row with the focus isn't used again for others: it stays, however far it is scrolled away.
    getItemType: (item: Item, place: number, extra?: unknown) =>
      keyOf(item, place) === heldKey ? "held" : getItemType?.(item, place, extra),
    onFocus: ({ target }: { target: unknown }) => {
      const control = target as HTMLElement;
      const place = control.matches(":focus-visible") ? rows.hold(control) : undefined;
      const item = place === undefined ? undefined : data?.[place];
      if (item !== undefined && place !== undefined) setHeldKey(keyOf(item, place));
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const step = findStep(event, event.currentTarget);
      if (!step || event.defaultPrevented) return;
      // At its ends Tab leaves the list, and an arrow stays.
      if (rows.leave(event.target as HTMLElement, step, records) || event.key !== "Tab")
        event.preventDefault();
    },
    onCommitLayoutEffect: () => {
      rows.goOn(records);
      onCommitLayoutEffect?.();
    },
  };
  return [rows, keys];
}

/** Only other data make a list ask again of what kind its rows are. */
const lookAnew = <Item>(data: FlashListProps<Item>["data"], _heldKey?: string) => data && [...data];

/** Screen readers follow the rows' places too, where browsers can. */
export function useDrawnRow(row: Ref<View> | undefined, place: number): void {
  const rows = useContext(RowsContext);
  useLayoutEffect(() => {
    const element = row && "current" in row ? (row.current as unknown as HTMLElement) : undefined;
    if (!element) return;
    element.style.setProperty("reading-order", String(place));
    element.parentElement?.style.setProperty("reading-flow", "source-order");
    rows?.set(element, place);
    return () => rows?.delete(element);
  }, [rows, row, place]);
}
