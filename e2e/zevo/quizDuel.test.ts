/*
 * Two people play against each other in separate browsers. The first test puts one of them behind
 * a slow proxy and adds a different disturbance in the second and third rounds, yet both must
 * score in every round. The second test checks that a match found elsewhere takes a waiting player
 * out of the store. In both, one player is seen waiting in the queue before the other joins.
 */
import type { Page } from "@playwright/test";
import { questions } from "../../server/zevo/questions/questions";
import { expect, type Person, t, test } from "../fixtures";
import { slowConnection } from "../slowConnection";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

async function queueForDuel({ open, page }: Person) {
  await open("ZevoQueue", { mode: "duel" });
  await button(page, t("portal.zevo.actions.join")).click();
}

/** Time when the answers appeared. All browsers here share the same clock. */
const seeQuestion = (page: Page) =>
  page.evaluate(async () => {
    // Looks again on every frame, so the wait ends as soon as the options are drawn.
    while (!document.querySelector("[role=radio], [role=checkbox]")) await new Promise(requestAnimationFrame);
  });

/** Selects the correct answers and submits them. */
async function answer(page: Page) {
  // The question on the page is recognised by its heading, then looked up in the server's own list
  // to learn the answer.
  const prompts = await page.getByRole("heading").allTextContents();
  const question = questions.find(({ prompt }) => prompts.includes(prompt[1]));
  if (!question) throw new Error(`Unknown question: ${prompts}`);
  // The list keeps the options of an ordering question in their correct order, so they are clicked
  // in turn. In other questions the first option is the correct one.
  const [role, options] =
    question.type === "ordering"
      ? (["checkbox", question.options] as const)
      : (["radio", question.options.slice(0, 1)] as const);
  for (const option of options) await page.getByRole(role, { name: option[1], exact: true }).click();
  await button(page, t("portal.zevo.actions.answer")).click();
}

test("a duel over a slow connection loses no answer", async ({ person, server, control }) => {
  test.slow();
  // Only the far player's traffic takes the slow line; the near one connects directly.
  const line = await slowConnection(server.url, 800);
  const near = await person();
  const far = await person({}, line.proxy);
  await queueForDuel(far);
  // The cancel button shows that the far player is in the queue before the near one joins.
  await expect(button(far.page, t("common.cancel"))).toBeVisible();
  await queueForDuel(near);
  for (const { page } of [near, far]) await button(page, t("portal.zevo.actions.ready")).click();

  for (let round = 1; round <= 3; round++) {
    await Promise.all([seeQuestion(far.page), seeQuestion(near.page)]);
    await answer(far.page);
    await near.page.waitForTimeout(300);
    // The first three requests fail, so the near player scores only if the page sends the answer a
    // fourth time.
    if (round === 3) await near.page.route("**/answer", (route) => route.abort(), { times: 3 }); // short interruption
    await answer(near.page);
    if (round === 2) server.core.live.disconnect(near.user.ID); // missed events are fetched after reconnecting
    for (const { page } of [near, far]) await expect(page.getByText(/^\+[68]$/)).toBeVisible();
    // Moves the game past the finished round, and after the third one to the results.
    await control("clock", { advance: 6000 });
  }
  for (const { page } of [near, far]) await page.waitForFunction(() => selvara.current() === "ZevoResults");
  line.close();
});

test("a player in the store is called when a match is found", async ({ person }) => {
  const [vera, ilya] = [await person(), await person()];
  await queueForDuel(vera);
  await expect(button(vera.page, t("common.cancel"))).toBeVisible();
  await vera.open("ZevoStore");
  await queueForDuel(ilya);
  for (const { page } of [vera, ilya]) await page.waitForFunction(() => selvara.current() === "ZevoLobby");
  await expect(vera.page.getByText(ilya.user.karmicName ?? "", { exact: true })).toBeVisible();
});
