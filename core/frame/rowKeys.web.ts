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

/** Keeps the keyboard focus on its record, whatever the list recycles meanwhile. */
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
  // Not for lists that autoscroll to the newest: new data would make them scroll.
  const isFollowing = maintainVisibleContentPosition?.autoscrollToBottomThreshold !== undefined;

  const keys = {
    data: isFollowing ? data : lookAnew(data, heldKey),
    // A row type of its own keeps the focused row from being recycled, however far it is scrolled away.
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
      // At the ends of the list Tab leaves it, and an arrow key does nothing.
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

/** The list only calls `getItemType` again if its data changes. */
const lookAnew = <Item>(data: FlashListProps<Item>["data"], _heldKey?: string) => data && [...data];

/** Registers a row under its position. Also sets the reading order for screen readers, in browsers that support it. */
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
