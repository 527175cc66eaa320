const fontScale = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;

/** Font scale of the browser when the page was opened. */
export const getFontScale = (): number => fontScale;
