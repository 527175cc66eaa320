import type { DragKeys } from "./useDragKeys.types";

/** Phones have no keys for it. Its sibling for browsers tells what they do. */
export const useDragKeys: DragKeys = () => {};
