import type { View } from "react-native";

/** Native lists don't scroll while an item is dragged. */
export function useHeldTouch(_getView: () => View | null, _isOn: boolean, _isHeld: () => boolean): void {}
