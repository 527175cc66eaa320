import type { RefObject } from "react";
import type { View } from "react-native";

/** Native animations don't run on the JS thread, so they don't slow down a drag. */
export function usePauseWiggle(_view: RefObject<View | null>, _isDragging: boolean): void {}
