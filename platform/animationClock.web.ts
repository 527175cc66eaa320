let latest = 0;

/**
 * Browsers date a frame to when it was due. After long work that lies before the beginning of an animation which that work
 * has started, and a spring that runs backwards flies off the screen. So no frame is older here than what has begun.
 */
const request = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (draw) => request((time) => draw(Math.max(time, latest)));

// react-native-worklets (0.8) asks this one when an animation begins, and sets its own as it loads.
Object.defineProperty(globalThis, "_getAnimationTimestamp", {
  get: () => readClock,
  set: () => {},
});

function readClock(): number {
  latest = performance.now();
  return latest;
}
