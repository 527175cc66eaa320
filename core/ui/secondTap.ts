const pause = 500;
/** How far apart two taps of one finger fall, in points. */
const reach = 30;

interface Press {
  control: string;
  x: number;
  y: number;
  until: number;
}

/** Both the phone's and the browser's events tell it. */
interface TouchEvent {
  nativeEvent: { pageX: number; pageY: number };
}

let last: Press | undefined;

/**
 * Whether a press is the second half of a double tap that has met another control than the first: one that came,
 * moved up, or changed its meaning in between. `control` names what was pressed, and what it does.
 */
export function isSlip(control: string, event?: TouchEvent): boolean {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  // Keys and screen readers press without a place.
  if (!x || !y) return false;
  const isSameSpot = last && Math.hypot(x - last.x, y - last.y) < reach;
  if (isSameSpot && last && last.control !== control && performance.now() < last.until) return true;
  const press: Press = { control, x, y, until: Infinity };
  last = press;
  // Counted from when its answer is seen: a slow phone takes its time to draw a new screen.
  requestAnimationFrame(() => {
    press.until = performance.now() + pause;
  });
  return false;
}
