import type { View } from "react-native";
import type { Point } from "./measure";

interface Options {
  isEditMode: boolean;
  onMenuKey?: () => void;
  /** Says where in the window the item would have been let go. */
  onDrop: (point: Point) => void;
}

export type DragKeys = (getView: () => View | null, options: Options) => void;
