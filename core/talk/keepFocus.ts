/** Props of a view around the send button. Keeps the focus in the text field when the button is clicked. */
export const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() } as object;
