import { type Ref, useLayoutEffect } from "react";
import type { View } from "react-native";

/**
 * Rows stand in the page in the order of their reuse, and keys and screen readers would leap to and fro. Where browsers
 * can, they follow the rows' places instead.
 */
export function useReadingOrder(row: Ref<View> | undefined, index: number): void {
  useLayoutEffect(() => {
    const element = row && "current" in row ? (row.current as unknown as HTMLElement) : undefined;
    element?.style.setProperty("reading-order", String(index));
    element?.parentElement?.style.setProperty("reading-flow", "source-order");
  }, [row, index]);
}
