const pause = 500;
/** Maximum distance between two taps of a double tap, in points. */
const reach = 30;

interface Press {
  control: string;
  x: number;
  y: number;
  until: number;
}

/** Common part of native and browser events. */
interface TouchEvent {
  nativeEvent: { pageX: number; pageY: number };
}

let last: Press | undefined;

/**
 * Whether a press is the second half of a double tap whose first tap hit another control: one that was replaced, moved
 * or changed its function meanwhile. `control` identifies the control and its function.
 */
export function isStrayTap(control: string, event?: TouchEvent): boolean {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  // Presses by keyboard and screen readers have no position.
  if (!x || !y) return false;
  const isSameSpot = last && Math.hypot(x - last.x, y - last.y) < reach;
  if (isSameSpot && last && last.control !== control && performance.now() < last.until) return true;
  const press: Press = { control, x, y, until: Infinity };
  last = press;
  // Counted from the next frame, since a slow phone needs time to render the change.
  requestAnimationFrame(() => {
    press.until = performance.now() + pause;
  });
  return false;
}
