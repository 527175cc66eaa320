/*
 * Plays one match of the quiz from the portal to the results, then tries the ways of leaving a
 * queue. The server's clock is moved forward by hand, so that waiting for opponents and for the
 * end of the match takes little real time. Leaving is checked twice: after the player has joined,
 * and while the answer to joining is still on its way. At the end, going back must stay in the
 * game, and the exit button must lead to the portal.
 */
import { untilQuiet } from "./answers";
import { expect, t, test } from "./fixtures";

test("a player's day: from the game's home into a duel, to its results and on to the next one", async ({
  person,
  control,
}) => {
  const vera = await person();
  const { page } = vera;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const see = (text: string | RegExp) => expect(page.getByText(text).filter({ visible: true })).toBeVisible();
  const arrive = (screen: string) =>
    page.waitForFunction((screen) => globalThis.selvara.current() === screen, screen);

  await vera.open("Portal");
  await vera.open("ZevoDezadaZeDuzadHome");
  await see(t("portal.zevo.home.onboardingTitle"));
  await press(t("portal.zevo.actions.playNow"));
  await arrive("ZevoQueue");
  await press(t("portal.zevo.actions.join"));
  await expect(page.getByRole("button", { name: t("common.cancel"), exact: true })).toBeVisible();
  // The clock moves after the page has asked for the state, 8 seconds at a time and 16 in all.
  for (let time = 0; time < 2; time++) {
    await page.waitForResponse(/zevo\/bootstrap/); // only who still asks is matched
    await control("clock", { advance: 8000 });
  }
  await arrive("ZevoLobby");

  // Left for a moment, the match is found again.
  await press(t("portal.zevo.actions.backHome"));
  await page
    .getByRole("button", { name: t("common.open"), exact: true })
    .last()
    .click();
  await press(t("portal.zevo.actions.ready"));
  await arrive("ZevoMatch");
  const options = page.locator("[role=radio], [role=checkbox]");
  await options.first().waitFor();
  for (const option of await options.all()) await option.click(); // right or wrong, they have played
  await press(t("portal.zevo.actions.answer"));
  // Each round moves the server's clock by 10 seconds and gives the page 200 ms to follow, until
  // the results are shown.
  while ((await page.evaluate(() => globalThis.selvara.current())) !== "ZevoResults") {
    await control("clock", { advance: 10_000 });
    await page.waitForTimeout(200);
  }
  // With an empty name just the fixed words of the text remain, so any winner will do. The trim
  // takes away the space left beside the name.
  await see(t("portal.zevo.results.winner", { winner: "" }).trim());
  await see(/^\+(5|10) бонусных Qumari$/); // a stand-in may lose
  await press(t("portal.zevo.actions.replay"));
  await arrive("ZevoQueue");

  // Whoever closes the queue no longer waits, and a look into the pass closes nothing.
  const cancel = page.getByRole("button", { name: t("common.cancel"), exact: true });
  await press(t("portal.zevo.actions.join"));
  await expect(cancel).toBeVisible();
  await press(t("portal.zevo.actions.pass"));
  await arrive("ZevoPass");
  await page.goBack();
  await untilQuiet(page);
  await expect(cancel).toBeVisible();
  // The wait begins before going back, since an answer that came earlier would be missed.
  const left = page.waitForResponse(/queue\/leave/);
  await page.goBack();
  await arrive("ZevoDezadaZeDuzadHome");
  expect((await left).ok()).toBe(true);

  // Nor does whoever goes before they hear that they have joined.
  await press(t("portal.zevo.actions.playNow"));
  await arrive("ZevoQueue");
  // The request does reach the server, and its answer is kept here. The promise gives out a
  // function that delivers it, so the server has handled the joining while the page still waits.
  const joining = new Promise<() => Promise<void>>((resolve) =>
    page.route(/queue\/join/, async (route) => {
      const response = await route.fetch();
      resolve(() => route.fulfill({ response }));
    }),
  );
  await press(t("portal.zevo.actions.join"));
  const answer = await joining;
  const leftAgain = page.waitForRequest(/queue\/leave/);
  await page.goBack();
  await arrive("ZevoDezadaZeDuzadHome");
  // The request to leave has to go out while the answer is still held. Delivering it first would
  // test the ordinary case again.
  await leftAgain;
  await answer();

  // Only its own button leads out of the game.
  await expect(page.getByText(t("portal.zevo.home.onboardingTitle"))).toBeHidden();
  await page.goBack();
  await untilQuiet(page);
  await arrive("ZevoDezadaZeDuzadHome");
  await press(t("portal.zevo.actions.exit"));
  await arrive("Portal");
});
