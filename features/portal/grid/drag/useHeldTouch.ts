import type { RefObject } from "react";
import type { View } from "react-native";

/** On phones a list doesn't scroll while one of its items follows the finger. */
export function useHeldTouch(_view: RefObject<View | null>, _isOn: boolean, _isHeld: () => boolean): void {}
