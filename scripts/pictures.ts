/*
 * Opens a screen of the running app in a browser and saves screenshots of it in the folder "look".
 * takePictures combines the chosen sizes, modes and languages and takes all pictures at once. For
 * each, takePicture creates a browser context, signs the person in, and lets showScreen open the
 * route and press what the view asks for. This relies on the page providing globalThis.selvara,
 * with functions to open a route and to tell the current one. Troubles of the page are printed but
 * don't stop the pictures.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import type { Browser, Page } from "playwright-core";
import { untilQuiet } from "../e2e/answers";
import { signedIn } from "../e2e/signedIn";
import { roles } from "../server/account/profileFields";
import type { RunningServer } from "../server/index";
import { languages, readTexts } from "./texts";
import { UserError } from "./tools";

/**
 * In CSS pixels. The pictures have twice as many in each direction, so the small one is 720 x
 * 1280.
 */
const sizes = { small: { width: 360, height: 640 }, large: { width: 430, height: 932 } };
const modes = ["light", "dark"] as const;

/** A screen with its parameters and user. */
export interface View {
  route: string;
  params: Record<string, unknown>;
  /** A user of the demo community, optionally with a role ("vera:yogi"), or "nobody". */
  person: string;
  /**
   * What to press after opening the screen, in this order: keys of texts, or the visible words
   * themselves.
   */
  presses: string[];
}

export interface PictureOptions extends View {
  /**
   * Sizes, modes and languages in one list, for example ["small", "dark"].
   */
  only: string[];
  /**
   * Replaces the height of every chosen size, for instance to show more of a long screen.
   */
  height?: number;
}

interface Device {
  viewport: { width: number; height: number };
  deviceScaleFactor: number;
  colorScheme: (typeof modes)[number];
  locale: string;
}

/** Takes one picture per size, mode and language. */
export async function takePictures(browser: Browser, server: RunningServer, options: PictureOptions) {
  // Picks the names of one kind that `only` mentions, or all of that kind if it mentions none:
  // ["small", "dark"] gives one size and one mode, but every language.
  const choose = <Name extends string>(names: readonly Name[]) => {
    const chosen = names.filter((name) => options.only.includes(name));
    return chosen.length > 0 ? chosen : names;
  };
  mkdirSync("look", { recursive: true });
  const looks = choose(Object.keys(sizes) as (keyof typeof sizes)[]).flatMap((size) =>
    choose(modes).flatMap((mode) => choose(languages).map((language) => ({ size, mode, language }))),
  );
  await Promise.all(
    looks.map(async ({ size, mode, language }) => {
      // The route "Reader" with the parameters "bg" and 2 becomes "Reader-bg-2". Other characters
      // than letters, digits and hyphens turn into "_", so that values such as "a/b" don't end up
      // as folders.
      const name = [options.route, ...Object.values(options.params)].join("-").replace(/[^\p{L}\d-]+/gu, "_");
      const file = path.join("look", `${name}.${size}.${mode}.${language}.png`);
      const viewport = { ...sizes[size], ...(options.height && { height: options.height }) };
      const device = { viewport, deviceScaleFactor: 2, colorScheme: mode, locale: language };
      writeFileSync(file, await takePicture(browser, server, options, device));
      console.log(file);
    }),
  );
}

export async function takePicture(browser: Browser, server: RunningServer, view: View, device: Device) {
  // Each picture has its own context, so that sign-in, language and colors don't mix while several
  // are taken at once.
  const context = await browser.newContext({ ...device, storageState: signInAs(server, view.person) });
  const page = await context.newPage();
  // Has to listen before showScreen loads the page, or errors during the start would be missed.
  page.on("pageerror", (error) => warn(error.stack ?? error.message));
  page.on("console", (message) => {
    if (["error", "warning"].includes(message.type())) warn(message.text());
  });
  await showScreen(page, server.url, view, readTexts(device.locale));
  return page.screenshot();
}

/**
 * Shared by all pictures, since the same trouble usually occurs in each size, mode and language.
 */
const told = new Set<string>();

/** Prints each message only once, not for every picture. */
function warn(trouble: string) {
  if (!told.has(trouble)) console.log(trouble);
  told.add(trouble);
}

/**
 * Returns the browser storage of a signed-in user, or undefined for a visitor. "vera:yogi" finds
 * vera's account by email and changes its role to "yogi" before opening the session.
 */
function signInAs({ core, url }: RunningServer, person: string) {
  if (person === "nobody") return undefined;
  const [name, role] = person.split(":");
  const found = core.accounts.findByEmail(`${name}@selvara.local`);
  if (!found) throw new UserError(`The demo community has no user "${name}".`);
  if (role && !roles.some((known) => known === role)) throw new UserError(`Unknown role "${role}".`);
  const user = role ? core.accounts.update(found.user.ID, { role }) : found.user;
  return signedIn(url, { user, ...core.sessions.open(user.ID, "look") });
}

async function showScreen(page: Page, address: string, view: View, texts: Map<string, string>) {
  await page.goto(address);
  // The app defines selvara only once its code runs, hence the "?.". Nothing can be opened before
  // there is a current route.
  await page.waitForFunction(() => globalThis.selvara?.current());
  // This function runs in the browser and can't see variables from here, so the route and
  // parameters are passed as an argument.
  await page.evaluate(({ route, params }) => {
    const open = globalThis.selvara.open as (name: string, params: object) => void;
    open(route, params);
  }, view);
  await untilQuiet(page);
  // When many pictures are taken at once, the page can be idle while requests are still waiting.
  const loading = page.getByLabel(texts.get("common.loading") ?? "").filter({ visible: true });
  if (await loading.count()) {
    // If the sign doesn't disappear in time, this only warns, and the picture shows the screen as
    // it is.
    await loading
      .first()
      .waitFor({ state: "hidden" })
      .catch(() => warn(`${view.route} is still loading`));
    await untilQuiet(page);
  }
  const current = await page.evaluate(() => globalThis.selvara.current());
  if (current !== view.route)
    warn(`${view.route} can't be opened with these options. The pictures show ${current}`);
  for (const press of view.presses) {
    // A key gives the text in the picture's language, so the same presses work in all languages.
    const name = texts.get(press) ?? press;
    const find = (exact: boolean) =>
      page.getByLabel(name, { exact }).or(page.getByText(name, { exact })).filter({ visible: true }); // screens below have the same labels
    // Prefers exact matches, because a word such as "OK" is part of many longer ones.
    const isExact = (await find(true).count()) > 0;
    // Several elements can match, so the first is taken. The next press may need something that
    // this one opens, hence the wait.
    await find(isExact).first().click();
    await untilQuiet(page);
  }
}
