import type { Page } from "playwright-core";
import type { RunningServer } from "../../server/index";

const rounds = 7;

/** How a conversation of 10,000 messages does beside one of 30. Takes Vera's page and the scene "longChat". */
export async function compareConversations(page: Page, { core }: RunningServer): Promise<string[]> {
  const idOf = (name: string) => core.accounts.findByEmail(`${name}@selvara.local`)?.user.ID ?? 0;
  const short = { userId: idOf("sanjay"), opening: [] as number[], frames: [] as number[] };
  const long = { userId: idOf("leela"), opening: [] as number[], frames: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    for (const { userId, opening, frames } of [short, long]) {
      opening.push(await page.evaluate(openChat, userId));
      frames.push(...(await page.evaluate(scrollBack)));
    }
  }
  const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1] ?? 0;
  const average = (times: number[]) => times.reduce((sum, time) => sum + time, 0) / times.length;
  const slow = long.frames.filter((time) => time > 100).length;
  return [
    `10,000 messages open in    ${(middle(long.opening) / middle(short.opening)).toFixed(1)} times the time of 30`,
    `their frames take          ${(average(long.frames) / average(short.frames)).toFixed(1)} times as long, ${slow} of ${long.frames.length} over 100 ms`,
  ];
}

/** Until its last messages can be read. */
async function openChat(userId: number): Promise<number> {
  selvara.open("Portal");
  while (selvara.current() !== "Portal") await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve, 500));
  const begin = performance.now();
  selvara.open("Chat", { userId });
  while (!/\d: /.test(document.elementFromPoint(innerWidth / 2, innerHeight - 140)?.textContent ?? ""))
    await new Promise(requestAnimationFrame);
  return performance.now() - begin;
}

/** The time of each frame on the way back through the messages, at the speed of a quick thumb. */
async function scrollBack(): Promise<number[]> {
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (list && getComputedStyle(list).overflowY !== "auto") list = list.parentElement;
  const times: number[] = [];
  let last = await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < 240; frame++) {
    list?.scrollBy(0, -40);
    const now = await new Promise(requestAnimationFrame);
    times.push(now - last);
    last = now;
  }
  return times;
}
