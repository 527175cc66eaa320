import type { Page } from "@playwright/test";
import type { AxeResults, RunOptions } from "axe-core";
import { findParameters, giveTheRest } from "../scripts/bench/parameters";
import { signedInAs } from "../scripts/bench/phone";
import { listRoutes, openScreen } from "../scripts/bench/screens";
import { expect, test } from "./fixtures";

declare global {
  var axe: { run: (options: RunOptions) => Promise<AxeResults> };
}

// Colours are compared as they stand in the end.
test.use({ scene: "community", contextOptions: { reducedMotion: "reduce" } });

test("every screen keeps the public rules for what everybody can use", async ({ server, visitor }) => {
  test.setTimeout(180_000);
  giveTheRest(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const faults: string[] = [];
  const check = async (page: Page, name: string) => {
    const rules = {
      // It wants the very letters; `findUnheard` knows signs and short forms.
      "label-content-name-mismatch": { enabled: false },
      // Browsers let keys scroll by themselves.
      "scrollable-region-focusable": { enabled: false },
    };
    const { violations } = await page.evaluate(
      (rules) => axe.run({ rules, resultTypes: ["violations"] }),
      rules,
    );
    faults.push(...(await page.evaluate(findUnheard)).map((words) => `${name}: nobody hears ${words}`));
    for (const { help, nodes } of violations)
      faults.push(...nodes.map(({ html, any }) => `${name}: ${any[0]?.message ?? help}\n${html}`));
  };
  const loadRules = (page: Page) => page.addScriptTag({ path: require.resolve("axe-core/axe.min.js") });

  const names = ["Portal", ...listRoutes()];
  const walk = async () => {
    const page = await visitor(signedInAs(server, "vera"));
    await loadRules(page);
    for (let name = names.pop(); name; name = names.pop()) {
      await openScreen(page, name, parameters[name], 150);
      const isOpen = await page.evaluate((name) => selvara.current() === name, name); // some lead members on at once
      if (isOpen && (await page.title()) === "Selvara") faults.push(`${name} has no title`);
      await check(page, name);
      await page.keyboard.press("Escape"); // what some open over themselves
    }
  };
  const visit = async () => {
    const page = await visitor();
    await loadRules(page);
    for (const name of ["Login", "Registration"] as const) {
      await page.evaluate((name) => selvara.open(name), name);
      await expect(page.getByRole("button").first()).toBeVisible();
      await check(page, name);
    }
  };
  await Promise.all([walk(), walk(), walk(), visit()]);
  expect(faults).toEqual([]);
});

/** What stands in a control whose label leaves it out: screen readers say the label alone. */
function findUnheard(): string[] {
  const roles = ["button", "checkbox", "link", "menuitem", "radio", "tab"].map((role) => `[role=${role}]`);
  const controls = document.querySelectorAll<HTMLElement>(`:is(${roles})[aria-label]`);
  // biome-ignore lint/performance/useDomNodeTextContent: there, words of neighbours are one
  return [...controls].flatMap(({ innerText, ariaLabel }) => {
    const seen = innerText.toLowerCase().match(/[\p{L}\p{M}]{4,}/gu) ?? [];
    const isHeard = seen.every((word) => ariaLabel?.toLowerCase().includes(word));
    return isHeard ? [] : `"${innerText}" in "${ariaLabel}"`;
  });
}
