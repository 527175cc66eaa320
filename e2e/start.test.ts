import { expect, t, test } from "./fixtures";
import { readScriptSize, scriptMark } from "./scriptSize";

test("little has to be loaded before the log-in", async ({ visitor }) => {
  const page = await visitor();
  await page.getByRole("button", { name: t("auth.loginScreen.loginButton") }).waitFor();
  const advice = "KiB of script. What isn't needed for the log-in is loaded later, by open() or loadCode()";
  expect(await readScriptSize(page), advice).toBeLessThanOrEqual(scriptMark);
});
