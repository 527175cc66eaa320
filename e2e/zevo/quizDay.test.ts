/*
 * One player goes through a whole game against a bot: home, queue, lobby, match, results and the
 * queue again. The server's clock is moved by hand, so waits for a match and for the rounds pass
 * quickly, while the page still needs real time to follow. The second half checks which ways of
 * leaving the queue cancel the search. Each part starts on the screen where the previous one
 * ended.
 */
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

test("a player goes from the game's home through a duel to the results, and starts the next one", async ({
  person,
  control,
}) => {
  const vera = await person();
  const { page } = vera;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  // Hidden matches are dropped, as a second match would make the locator ambiguous and fail the
  // check.
  const see = (text: string | RegExp) => expect(page.getByText(text).filter({ visible: true })).toBeVisible();
  // The function runs in the browser and can't see variables of the test, so the name is passed as
  // an argument.
  const arrive = (screen: string) =>
    page.waitForFunction((screen) => globalThis.selvara.current() === screen, screen);

  await vera.open("Portal");
  await vera.open("ZevoDezadaZeDuzadHome");
  await see(t("portal.zevo.home.onboardingTitle"));
  await press(t("portal.zevo.actions.playNow"));
  await arrive("ZevoQueue");
  await press(t("portal.zevo.actions.join"));
  await expect(page.getByRole("button", { name: t("common.cancel"), exact: true })).toBeVisible();
  // Moves the clock by 16 seconds in two steps, with a poll from the page before each.
  for (let time = 0; time < 2; time++) {
    await page.waitForResponse(/zevo\/bootstrap/); // only players who keep polling are matched
    await control("clock", { advance: 8000 });
  }
  await arrive("ZevoLobby");

  // A match that was left for a moment can be reopened.
  await press(t("portal.zevo.actions.backHome"));
  await page
    .getByRole("button", { name: t("common.open"), exact: true })
    .last()
    .click();
  await press(t("portal.zevo.actions.ready"));
  await arrive("ZevoMatch");
  const options = page.locator("[role=radio], [role=checkbox]");
  await options.first().waitFor();
  for (const option of await options.all()) await option.click(); // correctness doesn't matter here
  await press(t("portal.zevo.actions.answer"));
  // Only the first question is answered. Each pass moves the clock on by 10 seconds and gives the
  // page 200 ms to react, until the results appear.
  while ((await page.evaluate(() => globalThis.selvara.current())) !== "ZevoResults") {
    await control("clock", { advance: 10_000 });
    await page.waitForTimeout(200);
  }
  // With an empty name only the fixed words of the text remain, so either winner fits.
  await see(t("portal.zevo.results.winner", { winner: "" }).trim());
  await see(/^\+(5|10) бонусных Qumari$/); // the bot may win
  await press(t("portal.zevo.actions.replay"));
  await arrive("ZevoQueue");

  // Leaving the queue screen cancels the search, but opening the pass doesn't.
  const cancel = page.getByRole("button", { name: t("common.cancel"), exact: true });
  await press(t("portal.zevo.actions.join"));
  await expect(cancel).toBeVisible();
  await press(t("portal.zevo.actions.pass"));
  await arrive("ZevoPass");
  await page.goBack();
  await untilQuiet(page);
  await expect(cancel).toBeVisible();
  // Listening starts before going back, or the response could arrive unnoticed.
  const left = page.waitForResponse(/queue\/leave/);
  await page.goBack();
  await arrive("ZevoDezadaZeDuzadHome");
  expect((await left).ok()).toBe(true);

  // Leaving before the answer to joining arrives cancels it too.
  await press(t("portal.zevo.actions.playNow"));
  await arrive("ZevoQueue");
  // The server handles the join at once, but the page doesn't get the response until the function
  // returned here is called.
  const joining = new Promise<() => Promise<void>>((resolve) =>
    page.route(/queue\/join/, async (route) => {
      const response = await route.fetch();
      resolve(() => route.fulfill({ response }));
    }),
  );
  await press(t("portal.zevo.actions.join"));
  const answer = await joining;
  // The request to leave must go out while the answer to joining is still held back, so it is
  // awaited before that answer is delivered.
  const leftAgain = page.waitForRequest(/queue\/leave/);
  await page.goBack();
  await arrive("ZevoDezadaZeDuzadHome");
  await leftAgain;
  await answer();

  // The back button doesn't leave the game, only its exit button does.
  await expect(page.getByText(t("portal.zevo.home.onboardingTitle"))).toBeHidden();
  await page.goBack();
  await untilQuiet(page);
  await arrive("ZevoDezadaZeDuzadHome");
  await press(t("portal.zevo.actions.exit"));
  await arrive("Portal");
});
