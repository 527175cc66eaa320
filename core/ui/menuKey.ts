/** What a long press is to a finger. Some keyboards have no key of its own for it. */
export const isMenuKey = ({ key, shiftKey }: Pick<KeyboardEvent, "key" | "shiftKey">): boolean =>
  key === "ContextMenu" || (shiftKey && key === "F10");
