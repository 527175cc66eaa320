import { readLeadingNumber } from "core/leadingNumber";
import { storedValue } from "core/storage/storedValue";

const defaultSize = 16;

/** Font size in points, shared by the library and the rooms. */
export const readerFontSize = storedValue("reader_font_size", {
  initial: defaultSize,
  read(text) {
    const size = readLeadingNumber(text);
    return size >= 12 && size <= 40 ? size : defaultSize;
  },
});

export const readerFontBold = storedValue("reader_font_bold", {
  initial: false,
  read: (text) => text === "true",
});

/** Range of the setting. Earlier versions also stored larger sizes, which only the rooms still use. */
const [smallest, largest, step] = [12, 30, 2];

export const toOfferedSize = (size: number): number => (size > largest ? defaultSize : size);

/** Returns the next larger or smaller size. */
export const changeSize = (size: number, direction: 1 | -1): number =>
  Math.min(largest, Math.max(smallest, toOfferedSize(size) + direction * step));
