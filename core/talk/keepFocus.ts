/** Props of a view around the button that sends. A press with the mouse would take the focus from the text. */
export const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() } as object;
