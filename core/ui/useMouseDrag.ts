import type { RefObject } from "react";
import type { ScrollView } from "react-native";

/** Phones have no mouse that would need help. */
export function useMouseDrag(_: RefObject<ScrollView | null>): void {}
