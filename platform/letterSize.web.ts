const letterSize = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;

/** As it was set in the browser when the page was opened. */
export const getLetterSize = (): number => letterSize;
