import { interpolate } from "react-native-reanimated";
import { barHeight } from "../dockPlace";

/** The page ends behind the middle of the dock. */
const dockOverlap = barHeight / 2;
/** Above the first row. */
export const topOffset = 10;

interface Place {
  row: number;
  rowHeight: number;
  /** How far the page has been scrolled. */
  scroll: number;
  pageHeight: number;
}

/** How a row looks that leaves the page at the top or at the bottom. Nothing for one that is well in view. */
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
