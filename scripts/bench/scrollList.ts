/** For a page: scrolls the list in its middle at the speed of a quick thumb, and tells how long each frame took. */
export async function scrollList(step: number): Promise<number[]> {
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (list && getComputedStyle(list).overflowY !== "auto") list = list.parentElement;
  const times: number[] = [];
  let last = await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < 240; frame++) {
    list?.scrollBy(0, step);
    const now = await new Promise(requestAnimationFrame);
    times.push(now - last);
    last = now;
  }
  return times;
}
