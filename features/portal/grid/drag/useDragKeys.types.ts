import type { View } from "react-native";
import type { Point } from "./measure";

interface Options {
  isEditMode: boolean;
  onMenuKey?: () => void;
  /** Called with the window coordinates of a simulated drop. */
  onDrop: (point: Point) => void;
}

export type DragKeys = (getView: () => View | null, options: Options) => void;
