import type { View } from "react-native";

export interface Point {
  x: number;
  y: number;
}

export interface Rectangle extends Point {
  width: number;
  height: number;
}

/** Where a view stands in the window. Nothing for one that isn't there. */
export function measureInWindow(view: View | null | undefined): Promise<Rectangle | undefined> {
  return new Promise((resolve) => {
    if (!view) return resolve(undefined);
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });
}

/** Whether a point lies on a rectangle or, with a slop, just beside it. */
export function isOn({ x, y, width, height }: Rectangle, point: Point, slop = 0): boolean {
  const isWithin = (value: number, from: number, length: number) =>
    value >= from - slop && value <= from + length + slop;
  return isWithin(point.x, x, width) && isWithin(point.y, y, height);
}
