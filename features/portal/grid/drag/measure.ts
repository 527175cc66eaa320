import type { View } from "react-native";

export interface Point {
  x: number;
  y: number;
}

export interface Rectangle extends Point {
  width: number;
  height: number;
}

/** Resolves with the view's frame in window coordinates, or undefined if there is no view. */
export function measureInWindow(view: View | null | undefined): Promise<Rectangle | undefined> {
  return new Promise((resolve) => {
    if (!view) return resolve(undefined);
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });
}

/** Whether a point is within a rectangle that is extended by `slop` on each side. */
export function isOn({ x, y, width, height }: Rectangle, point: Point, slop = 0): boolean {
  const isWithin = (value: number, from: number, length: number) =>
    value >= from - slop && value <= from + length + slop;
  return isWithin(point.x, x, width) && isWithin(point.y, y, height);
}
