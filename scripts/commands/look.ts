import { mkdirSync } from "node:fs";
import path from "node:path";
import { type Browser, chromium, type Page } from "playwright-core";
import { signedIn } from "../../e2e/signedIn";
import { type RunningServer, startServer } from "../../server/index";
import { buildForBrowser } from "../browserBuild";
import { browserOptions, findChromium } from "../chromium";
import { readTexts } from "../texts";
import { UserError } from "../tools";

const help = `npm run look -- ROUTE param=value ...   takes pictures of a screen into look/

  only=small,dark,ru   of these only: small, large; light, dark; ru, en, hi
  as=arjun             signed in as another of the demo people (vera unless set), or as=nobody
  press=market.filters presses what has this name, or this text of i18n/, before the picture; can stand several times
  height=2000          shows more of a long screen

  npm run look -- Chat userId=2 only=small,ru`;

const sizes = { small: { width: 360, height: 640 }, large: { width: 430, height: 932 } };
const modes = ["light", "dark"] as const;
const languages = ["ru", "en", "hi"];

interface Wish {
  route: string;
  params: Record<string, unknown>;
  only: string[];
  person: string;
  presses: string[];
  height?: number;
}

export async function run(words: string[]) {
  const wish = readWish(words);
  if (!wish.route) return console.log(help);
  const webRoot = await buildForBrowser("draft");
  const server = await startServer({ webRoot, testControls: true });
  const browser = await chromium.launch({ executablePath: await findChromium(), args: browserOptions });
  try {
    await takePictures(browser, server, wish);
  } finally {
    await browser.close();
    await server.close();
  }
}

function readWish(words: string[]): Wish {
  const options = words.map((word) => {
    const [name = "", ...value] = word.split("=");
    return [name, value.join("=")] as const;
  });
  const own = ["only", "as", "press", "height"];
  const find = (name: string) => options.findLast(([option]) => option === name)?.[1];
  const isRoute = (word?: string): word is string => !!word && !word.includes("=");
  const given = options.slice(1).filter(([name]) => !own.includes(name));
  return {
    route: isRoute(words[0]) ? words[0] : "",
    params: Object.fromEntries(given.map(([name, value]) => [name, readValue(value)])),
    only: find("only")?.split(",") ?? [],
    person: find("as") ?? "vera",
    presses: options.filter(([name]) => name === "press").map(([, name]) => name),
    height: Number(find("height")) || undefined,
  };
}

function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function takePictures(browser: Browser, server: RunningServer, wish: Wish) {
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
  await page.evaluate(
    ({ route, params }) => globalThis.selvara.open(route as "Wallet", params as never),
    wish,
  );
  await waitUntilQuiet(page);
  const current = await page.evaluate(() => globalThis.selvara.current());
  if (current !== wish.route) tell(`${wish.route} can't be opened like this: the pictures show ${current}`);
  for (const press of wish.presses) {
    const name = texts.get(press) ?? press;
    await page.getByLabel(name).or(page.getByText(name)).first().click();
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
