/*
 * Measures how quickly long chats respond and prints the times; it sets no limits on them. It
 * signs in as a seeded user, switches between two chats, scrolls far back in the longer one, types
 * into its field and finally opens it again.
 */
import { test } from "./fixtures";
import { signedIn } from "./signedIn";
test.use({ scene: "longChat" });
test("zz", async ({ visitor, server }) => {
  test.setTimeout(150000);
  const find = (name: string) => server.core.accounts.findByEmail(`${name}@selvara.local`)!.user;
  const vera = find("vera");
  const page = await visitor(signedIn(server.url, { user: vera, ...server.core.sessions.open(vera.ID, "t") }));
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.waitForTimeout(1500);
  const open = (userId: number, text: string) => page.evaluate(async ([userId, text]) => {
    // Timing runs inside the page, so the trip between test and browser isn't counted. It stops
    // when an element without children starts with the text, or after 10 seconds, so a result near
    // 10000 means that the message never appeared.
    const start = performance.now();
    selvara.open("Chat", { userId: userId as number });
    while (![...document.querySelectorAll("*")].some((d) => d.childElementCount === 0 && d.textContent?.startsWith(text as string)) && performance.now() - start < 10000) await new Promise(requestAnimationFrame);
    return Math.round(performance.now() - start);
  }, [userId, text]);
  const leela = find("leela").ID, sanjay = find("sanjay").ID;
  // This first opening isn't printed. In the loop each chat is opened from the portal, so the runs
  // are comparable.
  await open(sanjay, "30: ");
  for (let i = 0; i < 4; i++) {
    await page.evaluate(() => selvara.open("Portal")); await page.waitForTimeout(700);
    const a = await open(leela, "10000: ");
    await page.evaluate(() => selvara.open("Portal")); await page.waitForTimeout(700);
    const b = await open(sanjay, "30: ");
    console.log("10000:", a, "30:", b);
  }
  await open(leela, "10000: ");
  // The wheel acts on whatever is under the pointer, so the pointer must be over the messages.
  await page.mouse.move(180, 300);
  const t0 = Date.now();
  // Scrolls until a message numbered 7000 to 7499 is found, or for a minute at most.
  while (!(await page.getByText(/^7[0-4]\d\d: /).count()) && Date.now() - t0 < 60000) { await page.mouse.wheel(0, -4000); await page.waitForTimeout(30); }
  console.log("scrolled back in", Date.now() - t0);
  const keys = await page.evaluate(async () => {
    const box = document.querySelector("textarea")!; box.focus();
    // React notices values set through the element itself and would ignore the event. The
    // prototype's setter avoids that.
    const set = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, "value")!.set!;
    const times: number[] = [];
    for (let i = 0; i < 30; i++) { const s = performance.now(); set.call(box, "x".repeat(i + 1)); box.dispatchEvent(new Event("input", { bubbles: true })); times.push(performance.now() - s); await new Promise(requestAnimationFrame); }
    return times.sort((a, b) => a - b);
  });
  // The 30 times are sorted, so index 15 is the middle and 29 the slowest.
  console.log("key ms median", keys[15], "max", keys[29]);
  await page.evaluate(() => selvara.open("Portal")); await page.waitForTimeout(700);
  console.log("reopened", await open(leela, "10000: "));
});
