let latest = 0;

/**
 * A browser's frame timestamp is the time for which the frame was scheduled. After a long task that is earlier than the
 * start of an animation started in that task, and a spring that runs backwards flies off the screen. So timestamps are
 * at least as late as the latest animation start.
 */
const request = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (draw) => request((time) => draw(Math.max(time, latest)));

// react-native-worklets (0.8) calls this when an animation starts, and tries to set its own when it loads.
Object.defineProperty(globalThis, "_getAnimationTimestamp", {
  get: () => readClock,
  set: () => {},
});

function readClock(): number {
  latest = performance.now();
  return latest;
}
