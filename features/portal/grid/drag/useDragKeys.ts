import type { DragKeys } from "./useDragKeys.types";

/** Keyboard control of drag and drop exists in browsers only. */
export const useDragKeys: DragKeys = () => {};
