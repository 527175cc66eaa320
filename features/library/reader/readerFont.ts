import { readLeadingNumber } from "core/leadingNumber";
import { storedValue } from "core/storage/storedValue";

const usualSize = 16;

/** In points, for every text that is read on this device: in the library and in the rooms. */
export const readerFontSize = storedValue("reader_font_size", {
  initial: usualSize,
  read(text) {
    const size = readLeadingNumber(text);
    return size >= 12 && size <= 40 ? size : usualSize;
  },
});

export const readerFontBold = storedValue("reader_font_bold", {
  initial: false,
  read: (text) => text === "true",
});

/** What the settings offer. Earlier versions stored larger sizes too, which only the rooms still show. */
const [smallest, largest, step] = [12, 30, 2];

export const toOfferedSize = (size: number): number => (size > largest ? usualSize : size);

/** One step up, or down. */
export const changeSize = (size: number, direction: 1 | -1): number =>
  Math.min(largest, Math.max(smallest, toOfferedSize(size) + direction * step));
