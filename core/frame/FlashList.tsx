import { FlashList as FastList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { type Ref, useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import type { GrowingEnd } from "./DrawnRows";
import { RowsContext, useDrawnRow, useRowKeys } from "./rowKeys";

export type { FlashListRef };

interface Props<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
  /** The end at which the list loads more by itself. Tab waits there for the new rows. */
  growsAt?: GrowingEnd;
}

/** The recycling list, for all long lists. */
export function FlashList<Item>({ growsAt, ...list }: Props<Item>) {
  const [rows, keys] = useRowKeys(list, growsAt);
  return (
    <RowsContext value={rows}>
      <FastList CellRendererComponent={Cell} {...list} {...keys} />
    </RowsContext>
  );
}

/**
 * Workaround for version 2.3 of the list: `onLayout` arrives a moment later, and the list throws if that row no longer
 * exists by then. So the latest callback is called, or none. Remove this once the list accepts a removed row.
 */
function Cell({ onLayout, index, ...view }: ViewProps & { ref?: Ref<View>; index: number }) {
  useDrawnRow(view.ref, index);
  const latest = useRef<ViewProps["onLayout"]>(undefined);
  useLayoutEffect(() => {
    latest.current = onLayout;
    return () => {
      latest.current = undefined;
    };
  }, [onLayout]);
  return <View {...view} onLayout={(event) => latest.current?.(event)} />;
}

/** Feature flag: the list works on every platform, but a build can turn it off for a feature. */
export const shouldUseFlashList = (isWanted = true): boolean => isWanted;
