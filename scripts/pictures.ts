import { mkdirSync } from "node:fs";
import path from "node:path";
import type { Browser, Page } from "playwright-core";
import { signedIn } from "../e2e/signedIn";
import type { RunningServer } from "../server/index";
import { languages, readTexts } from "./texts";
import { UserError } from "./tools";

const sizes = { small: { width: 360, height: 640 }, large: { width: 430, height: 932 } };
const modes = ["light", "dark"] as const;

export interface Wish {
  route: string;
  params: Record<string, unknown>;
  only: string[];
  person: string;
  presses: string[];
  height?: number;
}

/** One picture for each size, mode and language that is wanted. */
export async function takePictures(browser: Browser, server: RunningServer, wish: Wish) {
  const choose = <Name extends string>(names: readonly Name[]) => {
    const chosen = names.filter((name) => wish.only.includes(name));
    return chosen.length > 0 ? chosen : names;
  };
  mkdirSync("look", { recursive: true });
  const looks = choose(Object.keys(sizes) as (keyof typeof sizes)[]).flatMap((size) =>
    choose(modes).flatMap((mode) => choose(languages).map((language) => ({ size, mode, language }))),
  );
  await Promise.all(
    looks.map(async ({ size, mode, language }) => {
      const context = await browser.newContext({
        viewport: { ...sizes[size], ...(wish.height && { height: wish.height }) },
        deviceScaleFactor: 2,
        colorScheme: mode,
        locale: language,
        storageState: signInAs(server, wish.person),
      });
      const page = await context.newPage();
      const name = [wish.route, ...Object.values(wish.params)].join("-").replace(/[^\p{L}\d-]+/gu, "_");
      const file = path.join("look", `${name}.${size}.${mode}.${language}.png`);
      page.on("pageerror", (error) => tell(error.stack ?? error.message));
      page.on("console", (message) => {
        if (["error", "warning"].includes(message.type())) tell(message.text());
      });
      await showScreen(page, server.url, wish, readTexts(language));
      await page.screenshot({ path: file });
      console.log(file);
    }),
  );
}

const told = new Set<string>();

/** Once, and not for every picture. */
function tell(trouble: string) {
  if (!told.has(trouble)) console.log(trouble);
  told.add(trouble);
}

function signInAs({ core, url }: RunningServer, person: string) {
  if (person === "nobody") return undefined;
  const found = core.accounts.findByEmail(`${person}@selvara.local`);
  if (!found) throw new UserError(`The demo community has no "${person}".`);
  return signedIn(url, { user: found.user, ...core.sessions.open(found.user.ID, "look") });
}

async function showScreen(page: Page, address: string, wish: Wish, texts: Map<string, string>) {
  await page.goto(address);
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.evaluate(({ route, params }) => {
    const open = globalThis.selvara.open as (name: string, params: object) => void;
    open(route, params);
  }, wish);
  await waitUntilQuiet(page);
  const current = await page.evaluate(() => globalThis.selvara.current());
  if (current !== wish.route) tell(`${wish.route} can't be opened like this: the pictures show ${current}`);
  for (const press of wish.presses) {
    const name = texts.get(press) ?? press;
    const wanted = page.getByLabel(name).or(page.getByText(name));
    await wanted.filter({ visible: true }).first().click(); // covered screens have the same names
    await waitUntilQuiet(page);
  }
}

/** Nothing on its way, nothing that still changes. What never rests is not waited for. */
async function waitUntilQuiet(page: Page) {
  const isQuiet = page.evaluate(async () => {
    let changedAt = Date.now();
    const observer = new MutationObserver(() => {
      changedAt = Date.now();
    });
    observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
    await document.fonts.ready;
    while (Date.now() - changedAt < 400 || [...document.images].some(({ complete }) => !complete))
      await new Promise((resolve) => setTimeout(resolve, 50));
    observer.disconnect();
  });
  await Promise.race([
    Promise.all([isQuiet, page.waitForLoadState("networkidle")]),
    page.waitForTimeout(5000),
  ]);
}
