/*
 * Starts its own server and, signed in as one user, visits a short and a long conversation in turn
 * to time their opening and scrolling. Heap use is read before and after these visits, and typing
 * is timed with and without incoming messages. The report gives ratios rather than absolute times.
 * `openChat` and `scrollList` are sent into the browser by `page.evaluate`, so they can't use
 * anything from their modules.
 */
import type { Browser, Page } from "playwright-core";
import { signedInAs } from "../../e2e/signedIn";
import { type RunningServer, startServer } from "../../server/index";
import { compareMark, middle, openPage } from "./phone";
import { scrollList } from "./scrollList";

/**
 * Odd, so that the median is the true middle: the fourth of seven sorted times.
 */
const rounds = 7;

/** Compares a conversation of 10,000 messages with one of 30. */
export async function compareConversations(browser: Browser, webRoot: string): Promise<string[]> {
  const server = await startServer({ webRoot, testControls: true, scene: "longChat" });
  const page = await openPage(browser, server.url, signedInAs(server, "vera"));
  await page.waitForFunction(() => globalThis.selvara?.current());
  const findId = (name: string) =>
    server.core.accounts.findByEmail(`${name}@selvara.local`)?.user.ID as number;
  const short = { userId: findId("sanjay"), opening: [] as number[], frames: [] as number[] };
  const long = { userId: findId("leela"), opening: [] as number[], frames: [] as number[] };
  // Warms up the app without being timed. The long conversation is also the last one in the loop,
  // so both memory readings are taken with the same one open.
  await page.evaluate(openChat, long.userId);
  const memory = await readMemory(page);
  for (let round = 0; round < rounds; round++) {
    // Alternates between the two, so that a change in the computer's load affects both about
    // equally.
    for (const { userId, opening, frames } of [short, long]) {
      opening.push(await page.evaluate(openChat, userId));
      // A negative step scrolls up, towards older messages.
      frames.push(...(await page.evaluate(scrollList, -40)).frames);
    }
  }
  const memoryLater = await readMemory(page);
  const slow = long.frames.filter((time) => time > 100).length;

  await page.evaluate(openChat, long.userId);
  const quiet = await typeText(page);
  const stopWriting = writeAs(server, long.userId);
  const busy = await typeText(page);
  // Has to finish before the server closes, or the timer would go on sending.
  await stopWriting();
  await page.context().close();
  await server.close();

  return [
    `10,000 messages open in    ${compare(middle(long.opening), middle(short.opening))} times the time of 30`,
    `scrolling them, a frame    takes ${compare(average(long.frames), average(short.frames))} times as long; ${slow} of ${long.frames.length} took over 100 ms${compareMark(slow, 0)}`,
    `while messages arrive      a character takes ${compare(average(busy), average(quiet))} times as long to appear`,
    `after ${rounds * 2} conversations     the page holds ${compare(memoryLater, memory)} times the memory`,
  ];
}

const compare = (one: number, other: number) => (one / other).toFixed(1);
const average = (times: number[]) => times.reduce((sum, time) => sum + time, 0) / times.length;

/** Time until the last messages are visible. */
async function openChat(userId: number): Promise<number> {
  selvara.open("Portal");
  while (selvara.current() !== "Portal") await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve, 500));
  const begin = performance.now();
  selvara.open("Chat", { userId });
  // Looks once per frame at the point 140 pixels above the bottom edge, until the text there has a
  // digit followed by a colon and a space. There is no time limit, so the messages of the scene
  // must keep this pattern.
  while (!/\d: /.test(document.elementFromPoint(innerWidth / 2, innerHeight - 140)?.textContent ?? ""))
    await new Promise(requestAnimationFrame);
  return performance.now() - begin;
}

/** Time from each key press until the character is drawn. */
async function typeText(page: Page): Promise<number[]> {
  const field = page.locator("textarea").last();
  await field.fill("");
  await page.evaluate(() => {
    const times: number[] = [];
    // Kept on the window, because the array must outlive this call. A second run adds another
    // listener with a new array; the first listener goes on filling the old one, so the results
    // don't mix.
    Object.assign(window, { times });
    document.addEventListener("input", ({ timeStamp }) => {
      // The frame callback runs before the browser paints, and the timeout inside it runs later,
      // so the time includes drawing.
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp)));
    });
  });
  await field.pressSequentially("A letter that is written by a quick hand", { delay: 60 });
  return page.evaluate(() => (window as unknown as { times: number[] }).times);
}

/** Sends messages to Vera continuously. Returns a function that stops it. */
function writeAs({ app, core }: RunningServer, senderId: number): () => Promise<void> {
  const { accessToken } = core.sessions.open(senderId, "bench");
  const write = () =>
    app.inject({
      method: "POST",
      url: "/api/messages",
      headers: { authorization: `Bearer ${accessToken}` },
      payload: { senderId, recipientId: 1, type: "text", content: "And another thing!" },
    });
  // At 60 ms per key, the 40 characters take at least 2.4 seconds, enough for about twelve
  // messages.
  const timer = setInterval(write, 200);
  return async () => {
    clearInterval(timer);
    await write();
  };
}

async function readMemory(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  // Without this, garbage that happens to be uncollected would count as memory in use.
  await devTools.send("HeapProfiler.collectGarbage");
  return (await devTools.send("Runtime.getHeapUsage")).usedSize;
}
