import { FlashList as FastList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { type Ref, useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import type { GrowingEnd } from "./DrawnRows";
import { RowsContext, useDrawnRow, useRowKeys } from "./rowKeys";

export type { FlashListRef };

interface Props<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
  /** Where more rows come by themselves. Keys wait for them there. */
  growsAt?: GrowingEnd;
}

/** The list for everything long. */
export function FlashList<Item>({ growsAt, ...list }: Props<Item>) {
  const [rows, keys] = useRowKeys(list, growsAt);
  return (
    <RowsContext value={rows}>
      <FastList CellRendererComponent={Cell} {...list} {...keys} />
    </RowsContext>
  );
}

/**
 * A row is told its size a moment later. By then the list may have become shorter, and version 2.3 fails when it hears of
 * a place that is gone: so what it hears is the row's present place, or nothing. Once it takes that, this can go.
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

/** The fast list runs everywhere the app does; a build may still leave it out of a feature. */
export const shouldUseFlashList = (isWanted = true): boolean => isWanted;
