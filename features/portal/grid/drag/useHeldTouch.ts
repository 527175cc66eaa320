import type { View } from "react-native";

/** On phones a list doesn't scroll while one of its items follows the finger. */
export function useHeldTouch(_getView: () => View | null, _isOn: boolean, _isHeld: () => boolean): void {}
