/*
 * Cuts the network under a running call, brings it back as another one and checks that both sides
 * see each other again.
 */
import { expectToSee } from "../expectToSee";
import { expect, t } from "../fixtures";
import { hasTwoNetworks, test } from "./twoNetworks";

test.skip(!hasTwoNetworks, "needs a second network");

test("a call survives a change of network", async ({ person, network }) => {
  test.slow(); // browsers take some seconds to detect the lost connection
  const [vera, ilya] = [await person(), await person()];
  await vera.open("CallScreen", { targetId: ilya.user.ID });
  await ilya.page.getByRole("button", { name: t("calls.actions.accept") }).click();
  await expectToSee(vera.page);

  // Both sides must notice the loss before the new network is entered. Otherwise the videos
  // checked afterwards could still be those from before the change.
  network.leave();
  for (const { page } of [vera, ilya])
    await expect(page.getByText(t("calls.status.reconnecting"))).toBeVisible();
  network.enter("street");
  for (const { page } of [vera, ilya]) await expectToSee(page);
  await ilya.page.getByRole("button", { name: t("calls.actions.hangUp") }).click();
  for (const { page } of [vera, ilya]) await expect(page.locator("video")).toHaveCount(0);
});
