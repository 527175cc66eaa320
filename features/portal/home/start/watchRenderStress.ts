const tick = 1200;
/** A tick that comes later than this after the last one is a strike. */
const longestPause = 1240;

/** Calls out when the app can't keep up with its own clock, twice in a row. */
export function watchRenderStress(report: () => void): () => void {
  let last = performance.now();
  let strikes = 0;
  const timer = setInterval(() => {
    const now = performance.now();
    strikes = now - last > longestPause ? strikes + 1 : Math.max(0, strikes - 1);
    last = now;
    if (strikes < 2) return;
    strikes = 0;
    report();
  }, tick);
  return () => clearInterval(timer);
}
