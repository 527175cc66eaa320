const tick = 1200;
/** A longer interval between two ticks counts as a strike. */
const longestPause = 1240;

/** Calls `report` when the JS thread delays a timer twice in a row. Returns a cleanup function. */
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
