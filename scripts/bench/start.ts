/*
 * Compares how fast the app and a minimal app start in the same browser. compareStart bundles the
 * minimal app into a temporary folder, serves both apps and opens them in alternating rounds.
 * visit yields the time until a screen can be used and the script size, while watchSplash yields
 * the time until the splash screen has gone. The collected times become ratios, or a delay after
 * the splash, in the lines of text that are returned.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import type { Browser } from "playwright-core";
import { readScriptSize, scriptMark } from "../../e2e/scriptSize";
import { type BrowserState, signedInAs } from "../../e2e/signedIn";
import { startServer } from "../../server/index";
import { compressFolder } from "../compress";
import { runExpo, UserError } from "../tools";
import { compareMark, middle, openPage } from "./phone";

const rounds = 7;
/** In milliseconds, as in app/AppContent.tsx. */
const splashTime = 1500;
/** Highest delay of the portal after the splash screen, in milliseconds. */
const portalMark = 100;

/** Measures the app's start in relation to a minimal app on the same computer. */
export async function compareStart(browser: Browser, webRoot: string): Promise<string[]> {
  const shellRoot = await buildShell();
  const app = await startServer({ webRoot, testControls: true });
  const shell = await startServer({ webRoot: shellRoot, scene: "empty" });
  const splashes = { login: [] as number[], portal: [] as number[] };
  const visits = { shell: [] as Visit[], login: [] as Visit[], portal: [] as Visit[] };
  try {
    // Alternates, so that other load on the computer affects all three alike.
    for (let round = 0; round < rounds; round++) {
      visits.shell.push(await visit(browser, shell.url));
      visits.login.push(await visit(browser, app.url, "Login"));
      visits.portal.push(await visit(browser, app.url, "Portal", signedInAs(app, "vera")));
      splashes.login.push(await watchSplash(browser, app.url));
      splashes.portal.push(await watchSplash(browser, app.url, signedInAs(app, "vera")));
    }
  } finally {
    // The servers close before the folder is removed, because one of them serves its files from
    // there.
    await Promise.all([app.close(), shell.close()]);
    rmSync(shellRoot, { recursive: true });
  }

  const size = visits.login[0]?.scriptSize ?? 0;
  const timesOf = (some: Visit[]) => some.map(({ time }) => time);
  // Divides by the minimal app's time, which cancels out much of the computer's own speed: 3000 ms
  // against 1500 ms gives "2.0".
  const compare = (some: Visit[]) => (middle(timesOf(some)) / middle(timesOf(visits.shell))).toFixed(1);
  // Subtracts the splash's fixed time, so that only the app's own delay counts: 1580 ms leaves 80,
  // which is within portalMark.
  const wait = Math.round(middle(splashes.portal) - splashTime);
  return [
    `script before the log-in   ${size} KiB${compareMark(size, scriptMark)}`,
    `log-in can be used after   ${compare(visits.login)} times as long as a minimal app`,
    `log-in shows after         ${(middle(splashes.login) / splashTime).toFixed(2)} times the splash's own time`,
    `portal can be used after   ${compare(visits.portal)} times as long as a minimal app`,
    `portal shows               ${wait} ms after the splash${compareMark(wait, portalMark)}`,
  ];
}

interface Visit {
  time: number;
  scriptSize: number;
}

/** Measures from the first request until the screen has a button. The minimal app only has a text. */
async function visit(
  browser: Browser,
  address: string,
  screen?: string,
  state?: BrowserState,
): Promise<Visit> {
  const page = await openPage(browser, address, state);
  // Runs inside the page, so it can't use variables of this file and gets the screen's name as an
  // argument. The checks come before performance.now(), so the result stays falsy until they pass
  // and is then the time since the navigation began.
  const isThere = (wanted?: string) =>
    (wanted
      ? globalThis.selvara?.current() === wanted &&
        document.querySelector("#root button, #root [role=button]")
      : document.body.textContent.includes("Selvara")) && performance.now();
  // waitForFunction returns a handle to the value in the page, and jsonValue fetches the number
  // from there.
  const time = Number(await (await page.waitForFunction(isThere, screen)).jsonValue());
  const scriptSize = await readScriptSize(page);
  await page.context().close();
  return { time, scriptSize };
}

/** Time until the splash screen is gone and the first screen is there. */
async function watchSplash(browser: Browser, address: string, state?: BrowserState): Promise<number> {
  const page = await openPage(browser, address, state, false);
  // Needs both conditions: a hidden splash over a screen without buttons doesn't count as a
  // finished start, nor does a ready screen that is still covered.
  const isOver = () =>
    document.querySelector("#splash[hidden]") &&
    document.querySelector("#root button, #root [role=button]") &&
    performance.now();
  const time = Number(await (await page.waitForFunction(isOver)).jsonValue());
  await page.context().close();
  return time;
}

async function buildShell(): Promise<string> {
  const folder = mkdtempSync(path.join(tmpdir(), "shell-"));
  const script = path.join(folder, "shell.js");
  const entry = ["--entry-file", "scripts/bench/shell.tsx", "--bundle-output", script];
  const { isGood, output } = await runExpo(
    ["export:embed", "--platform", "web", "--dev", "false", ...entry],
    {
      APP_ENV: "development",
    },
  );
  if (!isGood) throw new UserError(`Failed to build the minimal app.\n\n${output}`);
  // The root element is where Expo mounts the app on the web. The title avoids the word Selvara,
  // and the body holds no text until the app has rendered.
  const page =
    '<!doctype html><title>Shell</title><div id="root"></div><script src="/shell.js" defer></script>';
  writeFileSync(path.join(folder, "index.html"), page);
  // The app's own build is compressed the same way, so neither side gains from smaller downloads.
  await compressFolder(folder);
  return folder;
}
