/*
 * Checks that a late second tap is judged by the taps' own timestamps.
 */
import { isStrayTap } from "./strayTap";

const tap = (timestamp: number) => ({ nativeEvent: { pageX: 100, pageY: 100, timestamp } });

test.each([
  [150, true],
  [900, false],
])(
  "a tap %d ms after another one, handled much later, is the second half of a double tap: %s",
  (pause, isStray) => {
    jest.useFakeTimers();
    expect(isStrayTap("Order", tap(1000))).toBe(false);
    // This outlasts the 500 ms of `until`, so only the timestamps can still decide.
    jest.advanceTimersByTime(2000); // the phone renders the dialog
    expect(isStrayTap("Close", tap(1000 + pause))).toBe(isStray);
    jest.useRealTimers();
  },
);
