interface KeyPress {
  key: string;
  stopPropagation: () => void;
}

const ignore = (press: KeyPress) => {
  if (press.key === "Escape") press.stopPropagation();
};

/** Props of a view that one press of Escape must not close, such as a call. */
export const ignoreEscape = { onKeyDown: ignore, onKeyUp: ignore };
