import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { readScriptSize, scriptMark } from "../../e2e/scriptSize";
import { signedIn } from "../../e2e/signedIn";
import { startServer } from "../../server/index";
import { scrollContacts } from "../bench/contacts";
import { compareConversations } from "../bench/conversations";
import { buildForBrowser } from "../browserBuild";
import { browserOptions, findChromium } from "../chromium";
import { compressFolder } from "../compress";
import { runExpo, UserError } from "../tools";

const rounds = 7;
/** As app/AppContent.tsx has it, in milliseconds. */
const splashTime = 1500;
/** Makes this computer about as slow as a phone of five years. */
const slowdown = 4;

/** How long people wait, compared with the least that an app of this kit needs on the same computer. */
export async function run() {
  const webRoot = await buildForBrowser();
  const shellRoot = await buildShell();
  const app = await startServer({ webRoot, testControls: true, scene: "longChat" });
  const shell = await startServer({ webRoot: shellRoot, scene: "empty" });
  const browser = await chromium.launch({ executablePath: await findChromium(), args: browserOptions });
  const signIn = () => {
    const user = app.core.accounts.get(1);
    return signedIn(app.url, { user, ...app.core.sessions.open(user.ID, "bench") });
  };
  const longLists: string[] = [];
  const splashes: number[] = [];
  const visits = { shell: [] as Visit[], login: [] as Visit[], portal: [] as Visit[] };
  try {
    // In turn, so that whatever else the computer does slows all three.
    for (let round = 0; round < rounds; round++) {
      visits.shell.push(await visit(browser, shell.url));
      visits.login.push(await visit(browser, app.url, "Login"));
      visits.portal.push(await visit(browser, app.url, "Portal", signIn()));
      splashes.push(await watchSplash(browser, app.url));
    }
    const page = await openPage(browser, app.url, signIn());
    await page.waitForFunction(() => globalThis.selvara?.current());
    longLists.push(...(await compareConversations(page, app)));
    await page.context().close();
    await app.app.inject({ method: "POST", url: "/test/reset", payload: { scene: "crowd" } });
    longLists.push(...(await scrollContacts(await openPage(browser, app.url, signIn()))));
  } finally {
    await browser.close();
    await Promise.all([app.close(), shell.close()]);
    rmSync(shellRoot, { recursive: true });
  }

  const size = visits.login[0]?.scriptSize ?? 0;
  const timesOf = (some: Visit[]) => some.map(({ time }) => time);
  const compare = (some: Visit[]) => (middle(timesOf(some)) / middle(timesOf(visits.shell))).toFixed(1);
  console.log(
    `script before the log-in   ${size} KiB${size > scriptMark ? `, over the mark of ${scriptMark}` : ""}`,
  );
  console.log(`log-in can be used after   ${compare(visits.login)} times as long as a bare shell`);
  console.log(
    `log-in stands after        ${(middle(splashes) / splashTime).toFixed(2)} times the splash's own time`,
  );
  console.log(`portal can be used after   ${compare(visits.portal)} times as long as a bare shell`);
  console.log(longLists.join("\n"));
}

const middle = (times: number[]) => [...times].sort((a, b) => a - b)[rounds >> 1] ?? 0;

interface Visit {
  time: number;
  scriptSize: number;
}

/** From the first request until the screen has a button; the bare shell has only its text. */
async function visit(
  browser: Browser,
  address: string,
  screen?: string,
  storageState?: BrowserContextOptions["storageState"],
): Promise<Visit> {
  const page = await openPage(browser, address, storageState);
  const isThere = (wanted?: string) =>
    (wanted
      ? globalThis.selvara?.current() === wanted &&
        document.querySelector("#root button, #root [role=button]")
      : document.body.textContent.includes("Selvara")) && performance.now();
  const time = Number(await (await page.waitForFunction(isThere, screen)).jsonValue());
  const scriptSize = await readScriptSize(page);
  await page.context().close();
  return { time, scriptSize };
}

/** How long people see the splash before the log-in stands. */
async function watchSplash(browser: Browser, address: string): Promise<number> {
  const page = await openPage(browser, address, undefined, false);
  const isOver = () =>
    document.querySelector("#splash[hidden]") &&
    document.querySelector("#root button, #root [role=button]") &&
    performance.now();
  const time = Number(await (await page.waitForFunction(isOver)).jsonValue());
  await page.context().close();
  return time;
}

async function openPage(
  browser: Browser,
  address: string,
  storageState?: BrowserContextOptions["storageState"],
  isSplashSkipped = true,
): Promise<Page> {
  const context = await browser.newContext({
    storageState,
    locale: "ru",
    viewport: { width: 360, height: 640 },
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  if (isSplashSkipped) await page.addInitScript(skipSplash);
  await page.goto(address);
  return page;
}

/** People see it for a second and a half in any case, counted from here. */
function skipSplash() {
  Object.defineProperty(performance, "timeOrigin", { value: Date.now() - 10_000 });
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
  if (!isGood) throw new UserError(`The bare shell could not be built.\n\n${output}`);
  const page =
    '<!doctype html><title>Shell</title><div id="root"></div><script src="/shell.js" defer></script>';
  writeFileSync(path.join(folder, "index.html"), page);
  await compressFolder(folder);
  return folder;
}
