import type { RefObject } from "react";
import type { View } from "react-native";

/** Phones move the other tiles beside the script, at no cost for the one that is dragged. */
export function useCalmTiles(_view: RefObject<View | null>, _isDragging: boolean): void {}
