/** Keyboard equivalent of a long press: the menu key, or Shift+F10. */
export const isMenuKey = ({ key, shiftKey }: Pick<KeyboardEvent, "key" | "shiftKey">): boolean =>
  key === "ContextMenu" || (shiftKey && key === "F10");
