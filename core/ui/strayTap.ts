const pause = 500;
/** Maximum distance between two taps of a double tap, in points. */
const reach = 30;

interface Press {
  control: string;
  x: number;
  y: number;
  /** When the user tapped. Phones and browsers count from different moments, so it can only be compared with other taps. */
  at: number;
  /** Until when another control must not be pressed here, on the clock of `performance.now()`. */
  until: number;
}

interface TouchEvent {
  /** Browsers write `timeStamp`, phones `timestamp`. */
  nativeEvent: { pageX: number; pageY: number; timeStamp?: number; timestamp?: number };
}

let last: Press | undefined;

/**
 * Whether a press is the second half of a double tap whose first tap hit another control: one that was replaced, moved
 * or changed its function meanwhile. `control` identifies the control and its function.
 */
export function isStrayTap(control: string, event?: TouchEvent): boolean {
  const { pageX: x, pageY: y, timeStamp, timestamp: at = timeStamp ?? Number.NaN } = event?.nativeEvent ?? {};
  // Presses by keyboard and screen readers have no position.
  if (!x || !y) return false;
  const isSameSpot = last && Math.hypot(x - last.x, y - last.y) < reach;
  // A busy phone handles the second tap late.
  const isQuick = last && (performance.now() < last.until || at - last.at < pause);
  if (isSameSpot && isQuick && last?.control !== control) return true;
  const press: Press = { control, x, y, at, until: Infinity };
  last = press;
  // Counted from the next frame, since a slow phone needs time to render the change.
  requestAnimationFrame(() => {
    press.until = performance.now() + pause;
  });
  return false;
}
