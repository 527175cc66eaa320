import type { FlashListProps } from "@shopify/flash-list";
import { createContext, type Ref } from "react";
import type { View } from "react-native";
import type { GrowingEnd } from "./DrawnRows";

export const RowsContext = createContext(undefined);

/** Native apps need no keyboard navigation in lists. See the browser version. */
export const useRowKeys = <Item>(
  _list: FlashListProps<Item>,
  _growsAt?: GrowingEnd,
): [undefined, Partial<FlashListProps<Item>>] => [undefined, {}];

export function useDrawnRow(_row: Ref<View> | undefined, _place: number): void {}
