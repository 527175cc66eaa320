/*
 * Talks to the assistant in the chat and checks its answers, sources and searches, and how
 * conversations are stored. Questions go through `ask`, which returns without waiting for an
 * answer, so each test decides whether to wait or to do something else meanwhile. Conversations
 * are reached through the drawer, and they must survive a late answer, signing out and a full
 * storage.
 */
import type { Page } from "@playwright/test";
import { signIn } from "../../server/testing/visitor";
import { holdAnswer, untilQuiet } from "../answers";
import { openDrawer } from "../drawer";
import { expect, t, test } from "../fixtures";
import { signedIn } from "../signedIn";

async function ask(page: Page, question: string) {
  await page.getByPlaceholder(t("chat.placeholder")).fill(question);
  // A double click must neither send the question twice nor stop the answer.
  await page.getByRole("button", { name: t("contacts.sendMessage") }).dblclick();
}

test("the assistant answers from the community's texts and links to them", async ({ person }) => {
  const { page } = await person();
  await page.getByRole("button", { name: t("chat.openAssistant") }).click();
  await ask(page, "Что такое экадаши?");
  await expect(page.getByText("одиннадцатый день").first()).toBeVisible();
  await page.getByRole("button", { name: "Что такое экадаши?" }).click();
  await expect(
    page.getByText(`${t("chat.sourceDomain", { domain: t("chat.domains.library") })}`),
  ).toBeVisible();
  await page
    .getByRole("button", { name: t("common.close") })
    .last()
    .click();

  await ask(page, "Что будет с душой после смерти?");
  await page.getByRole("button", { name: "Бхагавад-гита 2.13" }).click();
  await page.getByRole("button", { name: t("chat.openSource") }).click();
  // `evaluate` reads the current screen just once, so the whole check is repeated until the reader
  // has opened.
  await expect(() => expect(page.evaluate(() => selvara.current())).resolves.toBe("Reader")).toPass();
});

test("a late answer is added to its own conversation, and both remain after signing out", async ({
  person,
  control,
}) => {
  const { page, open, user } = await person();
  await open("Chat");
  // Held before the first question is asked. The second conversation gets its answer while the
  // first is still waiting, so the two answers arrive in reverse order.
  const late = await holdAnswer(page, "**/api/v1/chat/completions");
  await ask(page, "Киртан: с чего начать?");
  let drawer = await openDrawer(page);
  await drawer.getByRole("button", { name: t("chat.newChatBtn") }).click();
  await ask(page, "Джапа");
  await expect(page.getByText("108 бусин").first()).toBeVisible();
  await late.release();
  // The late answer belongs to the conversation that was left, so it must not appear in the open
  // one. It is looked for in its own conversation at the end.
  await expect(page.getByText("один голос ведёт")).toHaveCount(0);

  await open("Portal");
  // Ends the session on the server, which brings the person back to the login form. After signing
  // in again, both conversations must still be listed.
  await control("session", { userId: user.ID, end: "session" });
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(user.email ?? "");
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("selvara");
  await page.getByRole("button", { name: t("auth.loginScreen.loginButton") }).click();
  await expect(page.getByRole("button", { name: t("wallet.title") })).toBeVisible();
  drawer = await openDrawer(page);
  await expect(drawer.getByRole("button", { name: /^Джапа/ })).toBeVisible();
  await drawer.getByRole("button", { name: /^Киртан:/ }).click();
  await expect(page.getByText("один голос ведёт").first()).toBeVisible();
});

test("the assistant finds the mentioned user and chat, and nothing else", async ({
  visitor,
  server,
  control,
}) => {
  await control("reset", { scene: "community" });
  // Vera signs in after the reset, so that her tokens belong to the scene in which the searches
  // run.
  const vera = signIn(server, "vera");
  const page = await visitor(signedIn(server.url, { user: vera.user, ...vera.tokens }));
  // `selvara` may not exist yet while the page is loading, and the optional chaining lets the wait
  // go on instead of failing.
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.evaluate(() => selvara.open("Chat"));
  // Matches any of three people. `toHaveText` with a list also compares the number of elements, so
  // a list with one name proves that the other two aren't shown.
  const found = page.getByRole("button").filter({ hasText: /Arjuna Das|Мария Орлова|Анна Белова/ });
  const search = async (place: "contacts" | "chat", question: string) => {
    // Each search starts in a new chat, so that results of the previous one can't be mistaken for
    // its own.
    await page.getByRole("button", { name: t("chat.newChat") }).click();
    await page.getByRole("menuitem", { name: t(`chat.searchTabs.${place}`) }).click();
    await ask(page, question);
  };
  await search("contacts", "Арджун из Вриндавана");
  await expect(found).toHaveText([/Arjuna Das/]);
  await search("chat", "сапоги");
  await expect(page.getByText(t("chat.foundNothing.chat"))).toBeVisible();
  await search("chat", "манку вопрос");
  await expect(found).toHaveText([/Мария Орлова/]);
});

test("deletes several conversations at once, and closes the drawer with a swipe", async ({ person }) => {
  const { page } = await person();
  for (const _ of [1, 2]) {
    const drawer = await openDrawer(page);
    await drawer.getByRole("button", { name: t("chat.newChatBtn") }).click();
  }
  const drawer = await openDrawer(page);
  await drawer.getByRole("button", { name: t("common.edit") }).click();
  await drawer.getByRole("checkbox", { name: t("common.selectAll") }).click();
  // The number in the label confirms that both new conversations are selected before they are
  // deleted.
  await drawer.getByText(`${t("common.delete")} (2)`).click();
  await page.getByRole("button", { name: t("common.delete"), exact: true }).click();
  await expect(drawer.getByText(t("chat.noHistory"))).toBeVisible();
  // The chat screen continues with a new conversation.
  await expect(drawer.getByRole("button", { name: new RegExp(`^${t("chat.history")}`) })).toBeVisible();

  // Drags to the right by the given distance and pauses before letting go, so the distance decides
  // and not the speed: 60 pixels leave the drawer open, 140 close it.
  const push = async (distance: number) => {
    await page.mouse.move(200, 500);
    await page.mouse.down();
    await page.mouse.move(200 + distance, 500, { steps: 10 });
    await page.waitForTimeout(100); // avoids a fling
    await page.mouse.up();
  };
  await push(60);
  await untilQuiet(page);
  // A ratio of 1 requires the whole drawer to be in view, so it must have sprung back completely
  // and not stopped halfway.
  await expect(drawer).toBeInViewport({ ratio: 1 });
  await push(140);
  await expect(drawer).toHaveCount(0);
});

test("with full storage, keeps the current conversation and reports that no more can be saved", async ({
  person,
}) => {
  const { page, open } = await person();
  await open("Chat");
  await ask(page, "Джапа");
  await expect(page.getByText("108 бусин").first()).toBeVisible();
  // The first conversation has to be stored before the storage is filled, or there would be no
  // room left for it.
  await page.waitForFunction(() => JSON.stringify(localStorage).includes("108 бусин"));
  await page.evaluate(() => {
    for (let size = 5_000_000; size >= 1; size = Math.floor(size / 2))
      try {
        // Writes entries of one size until the browser throws, then the outer loop halves the
        // size: 5,000,000, 2,500,000 and so on down to 1. Large pieces fill the storage quickly,
        // small ones close the remaining gap. The key includes the growing number of entries, so
        // each write adds a new one instead of replacing another.
        for (;;) localStorage.setItem(`filled ${size} ${localStorage.length}`, "x".repeat(size));
      } catch {} // storage is full at this size
  });
  await ask(page, "Киртан: с чего начать?");
  await expect(page.getByText(t("app.fullStorage.title"))).toBeVisible();
  // Reloading discards what the page holds in memory, so the first conversation can only come from
  // the storage. The failed attempt to save the second question must not have damaged it.
  await page.reload();
  await open("Chat");
  await (await openDrawer(page)).getByRole("button", { name: /^Джапа/ }).click();
  await expect(page.getByText("108 бусин").first()).toBeVisible();
});
