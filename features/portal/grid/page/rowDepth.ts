import { interpolate } from "react-native-reanimated";
import { barHeight } from "../dockPlace";

/** The page extends to the middle of the dock. */
const dockOverlap = barHeight / 2;
/** Space above the first row. */
export const topOffset = 10;

interface Place {
  row: number;
  rowHeight: number;
  /** Scroll offset of the page. */
  scroll: number;
  pageHeight: number;
}

/** Returns tilt, scale and opacity of a row that is scrolling out of view, or undefined for a fully visible row. */
export function computeRowDepth({ row, rowHeight, scroll, pageHeight }: Place) {
  "worklet";
  const half = (pageHeight - dockOverlap - topOffset) / 2;
  if (half <= 0) return undefined;
  // 0 in the middle of the page, 1 at its lower edge, -1 at the upper one
  const way = ((row + 0.5) * rowHeight - scroll - half) / half;
  const distance = Math.abs(way);
  if (distance < 0.85) return undefined;
  return {
    tilt: -Math.sign(way) * interpolate(distance, [0.85, 1.5], [0, 60], "clamp"),
    scale: interpolate(distance, [0.85, 1.2, 1.5], [1, 0.85, 0.65], "clamp"),
    opacity: interpolate(distance, [0.85, 1.2, 1.5], [1, 0.6, 0], "clamp"),
  };
}
