/*
 * Feeds the watch a made-up clock and counts its reports.
 */
import { watchRenderStress } from "./watchRenderStress";

test.each([
  ["late twice in a row", [1300, 1300], 1],
  ["only slightly late", [1230, 1230, 1230], 0],
  ["late now and then", [1300, 1200, 1300, 1200], 0],
  ["late all the time", [1300, 1300, 1300, 1300], 2],
])("a timer that is %s", (_, pauses, reports) => {
  jest.useFakeTimers();
  let now = 0;
  jest.spyOn(performance, "now").mockImplementation(() => now);
  const report = jest.fn();
  const stop = watchRenderStress(report);
  for (const pause of pauses) {
    // The clock moves by the pause, the timer by its usual 1200. So 1300 exceeds the limit of
    // 1240, and 1230 doesn't.
    now += pause;
    jest.advanceTimersByTime(1200);
  }
  stop();
  expect(report).toHaveBeenCalledTimes(reports);
});
