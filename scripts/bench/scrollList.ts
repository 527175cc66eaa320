/**
 * Runs in the browser: scrolls the list in the centre at the speed of a quick swipe. Returns the frame times and the
 * distance.
 */
export async function scrollList(step: number): Promise<{ frames: number[]; distance: number }> {
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (list && getComputedStyle(list).overflowY !== "auto") list = list.parentElement;
  const begin = list?.scrollTop ?? 0;
  const frames: number[] = [];
  let last = await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < 240; frame++) {
    list?.scrollBy(0, step);
    const now = await new Promise(requestAnimationFrame);
    frames.push(now - last);
    last = now;
  }
  return { frames, distance: (list?.scrollTop ?? 0) - begin };
}
