/*
 * Opens the app's screens one after another and collects what is wrong with them. `openAll`
 * prepares the server, then three pages take names from one shared list and hand each opened
 * screen to the test's `check`. The tests differ in how a page enters: with axe-core loaded, with
 * reads answered by 404, or with lists replaced by null. Checks add to a list instead of failing
 * at once, so one run names the faults of many screens. Functions given to `page.evaluate` run in
 * the browser and can't use anything from this module.
 */
import type { Page } from "@playwright/test";
import type { AxeResults, ElementContext, RunOptions } from "axe-core";
import type { RunningServer } from "../../server/index";
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";
import { findParameters, giveVeraFullAccess } from "../parameters";
import { listRoutes, openScreen } from "../screens";
import { type BrowserState, signedInAs } from "../signedIn";

declare global {
  // Describes the global that axe-core's script creates in the page, for code inside
  // `page.evaluate`.
  var axe: { run: (context: ElementContext, options: RunOptions) => Promise<AxeResults> };
}

// Contrast is measured after animations have ended.
test.use({ scene: "community", contextOptions: { reducedMotion: "reduce" } });

/**
 * Headings must be one title and then the names of sections, not figures, because screen reader users navigate by
 * them.
 */
const findWrongHeadings = () => {
  // Takes the first main area that isn't hidden from screen readers. If there is none, no headings
  // are found and the title is reported as `none`.
  const [screen] = document.querySelectorAll("main:not([aria-hidden=true])");
  const headings = [...(screen?.querySelectorAll("h1, h2, h3, h4, h5, h6") ?? [])];
  // Matches text without letters, and numbers with a unit of up to four letters: `12`, `45 min`
  // and an empty heading are figures, `Chapter 2` isn't.
  const isFigure = /^\P{L}*(\d\P{L}*\p{L}{0,4})?$/u;
  const faults = headings.map(({ textContent }) => textContent).filter((text) => isFigure.test(text));
  const titles = headings.filter(({ tagName }) => tagName === "H1").map(({ textContent }) => textContent);
  // Two headings of the first level, `Wallet` and `History`, give the entry `titles: Wallet,
  // History`.
  return titles.length === 1 ? faults : [`titles: ${titles.join(", ") || "none"}`, ...faults];
};

/** Opens all screens, distributed over three browsers. */
async function openAll(
  server: RunningServer,
  enter: () => Promise<Page>,
  check: (page: Page, name: string) => Promise<void>,
) {
  // Access and parameters are prepared once, before three browsers start to share the server.
  giveVeraFullAccess(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const names = ["Portal", ...listRoutes()];
  const walk = async () => {
    const page = await enter();
    // `pop` takes a name without waiting, so no two walks get the same entry, and a slow screen
    // holds up only one of them. The list is used from its end, which puts the portal last.
    for (let name = names.pop(); name; name = names.pop()) {
      await openScreen(page, name, parameters[name], 150);
      await check(page, name);
      await page.keyboard.press("Escape"); // closes dialogs that some screens open
    }
  };
  await Promise.all([walk(), walk(), walk()]);
}

test("every screen passes the accessibility rules", async ({ server, visitor }) => {
  test.setTimeout(180_000);
  const faults: string[] = [];
  const check = async (page: Page, name: string) => {
    const rules = {
      // Too strict, as it requires identical text. `findUnheard` allows symbols and abbreviations.
      "label-content-name-mismatch": { enabled: false },
      // Browsers support scrolling with the keyboard by themselves.
      "scrollable-region-focusable": { enabled: false },
    };
    // Part of the design: the current verse of a room is white on the rooms' orange.
    const exclude = name === "RoomChat" ? [`[aria-label^="${t("reader.verse")} "][aria-pressed=true]`] : [];
    // Values reach the page only as one serializable argument, so both travel in an array.
    const { violations } = await page.evaluate(
      ([exclude, rules]) => axe.run({ exclude }, { rules, resultTypes: ["violations"] }),
      [exclude, rules] as const,
    );
    faults.push(...(await page.evaluate(findUnheard)).map((words) => `${name}: the label lacks ${words}`));
    // The message of the first check is more specific than the rule's general help, which serves
    // as the fallback.
    for (const { help, nodes } of violations)
      faults.push(...nodes.map(({ html, any }) => `${name}: ${any[0]?.message ?? help}\n${html}`));
    for (const heading of await page.evaluate(findWrongHeadings)) faults.push(`${name}: ${heading}`);
  };
  const enter = async (state?: BrowserState) => {
    const page = await visitor(state);
    // The script belongs to the loaded document, so a reload would remove it.
    await page.addScriptTag({ path: require.resolve("axe-core/axe.min.js") });
    return page;
  };
  const visit = async () => {
    // Login and registration are opened without a signed-in state.
    const page = await enter();
    for (const name of ["Login", "Registration"] as const) {
      await page.evaluate((name) => selvara.open(name), name);
      await untilQuiet(page);
      await check(page, name);
    }
  };
  // Four pages work at once: three walks and this guest.
  await Promise.all([openAll(server, () => enter(signedInAs(server, "vera")), check), visit()]);
  expect(faults).toEqual([]);
});

test("every screen has a title, even if its data fails to load", async ({ server, visitor }) => {
  test.setTimeout(180_000);
  const faults: string[] = [];
  const enter = async () => {
    const page = await visitor(signedInAs(server, "vera"));
    // The app has to start with real data, so reads begin to fail only after it shows a screen.
    await page.waitForFunction(() => globalThis.selvara?.current());
    await page.route("**/*", (route) => {
      // Only reads through `fetch` fail. Scripts and pictures still load, so a screen's code
      // arrives while its data doesn't.
      const isReading = route.request().method() === "GET" && route.request().resourceType() === "fetch";
      return isReading ? route.fulfill({ status: 404, json: {} }) : route.continue();
    });
    return page;
  };
  await openAll(server, enter, async (page, name) => {
    for (const heading of await page.evaluate(findWrongHeadings)) faults.push(`${name}: ${heading}`);
  });
  expect(faults).toEqual([]);
});

/** Some servers send an empty list as null. */
const emptyLists = (value: unknown): unknown => {
  // Lists with content become null too: `{"items":[1,2],"total":2}` turns into
  // `{"items":null,"total":2}`.
  if (Array.isArray(value)) return null;
  if (typeof value !== "object" || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, content]) => [name, emptyLists(content)]));
};

test("no screen breaks when every list is null", async ({ server, visitor }) => {
  test.setTimeout(180_000);
  const broken: string[] = [];
  const enter = async () => {
    const page = await visitor(signedInAs(server, "vera"));
    await page.waitForFunction(() => globalThis.selvara?.current());
    await page.route("**/api/**", async (route) => {
      if (route.request().method() !== "GET") return route.fallback();
      const response = await route.fetch().catch(() => undefined); // the screen no longer waits for it
      const isJson = response?.headers()["content-type"]?.includes("json");
      // Here the request goes on unchanged and asks the server a second time, which is acceptable
      // as only GET requests get this far.
      if (!response || !isJson) return route.fallback();
      // Status and headers stay those of the server; only the body is replaced.
      await route.fulfill({ response, json: emptyLists(await response.json()) });
    });
    return page;
  };
  await openAll(server, enter, async (page, name) => {
    if (await page.getByText(t("app.broken.title")).isVisible()) broken.push(name);
  });
  expect(broken).toEqual([]);
});

/** Finds visible text of controls that is missing in their `aria-label`, so that screen readers skip it. */
function findUnheard(): string[] {
  // An array inside a template string is joined with commas, which gives `:is` the list of
  // selectors it expects.
  const roles = ["button", "checkbox", "link", "menuitem", "radio", "tab"].map((role) => `[role=${role}]`);
  const controls = document.querySelectorAll<HTMLElement>(`:is(${roles})[aria-label]`);
  // biome-ignore lint/performance/useDomNodeTextContent: textContent would join neighbouring words
  return [...controls].flatMap(({ innerText, ariaLabel }) => {
    // Only words of four letters or more count. The text `Wallet 12 QMX` passes with the label
    // `Open wallet`, because `wallet` is the only such word.
    const seen = innerText.toLowerCase().match(/[\p{L}\p{M}]{4,}/gu) ?? [];
    const isHeard = seen.every((word) => ariaLabel?.toLowerCase().includes(word));
    return isHeard ? [] : `"${innerText}" in "${ariaLabel}"`;
  });
}
