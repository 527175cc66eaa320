/** For a page: scrolls the list in its middle at the speed of a quick thumb. Tells how long each frame took, and how far it came. */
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
