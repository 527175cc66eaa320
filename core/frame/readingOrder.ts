import type { Ref } from "react";
import type { View } from "react-native";

/** Phones go by what they see. Its sibling for browsers tells more. */
export function useReadingOrder(_row: Ref<View> | undefined, _index: number): void {}
