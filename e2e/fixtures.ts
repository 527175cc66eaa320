import { type BrowserContextOptions, test as base, expect, type Page } from "@playwright/test";
import type { AuthPayload, User } from "core/session/user";
import { type RunningServer, startServer } from "../server/index";
import type { Scene } from "../server/seeds/scenes";
import { ContractServer } from "./agreed/contractServer";
import { findWrongMoney } from "./money";
import { pressLikeAPerson } from "./pace";
import { signedIn } from "./signedIn";

export { named, t } from "./texts";

export { expect };

/** Fields of the person's record, and what it takes to begin: a password, money. */
type Account = Partial<User> & { password?: string; balance?: number; bonusBalance?: number };

export interface Person {
  user: User;
  page: Page;
  /** Opens a screen by its route's name, as the app's own `open` does. */
  open: (...route: Parameters<typeof selvara.open>) => Promise<void>;
  /** The same person, signed in on another device too. */
  secondDevice: () => Promise<Person>;
}

/** How the browser reaches the server: over a `slowLine`, say. */
type Line = BrowserContextOptions["proxy"];

interface Fixtures {
  /** Who is there when the journey begins: nobody, unless it says `test.use({ scene: "community" })`. */
  scene: Scene;
  /** Whether the server also has what stands in `e2e/agreed/extras.json`. */
  hasExtras: boolean;
  /** The server's test controls: `control("clock", { advance: 60_000 })`. */
  control: <Answer>(name: string, values?: object) => Promise<Answer>;
  /** Comes with a browser of their own, which knows nothing yet. */
  visitor: (knowing?: BrowserContextOptions["storageState"], line?: Line) => Promise<Page>;
  /** Comes with an account and a browser of their own, and is signed in. */
  person: (account?: Account, line?: Line) => Promise<Person>;
}

export const test = base.extend<Fixtures, { server: RunningServer; contract: ContractServer }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads here which fixtures are needed
    async ({}, use) => {
      const server = await startServer({ testControls: true, scene: "empty", webRoot: process.env.WEB_ROOT });
      await use(server);
      await server.close();
    },
    { scope: "worker" },
  ],
  contract: [({ server }, use) => use(new ContractServer(server.app.server)), { scope: "worker" }],
  baseURL: ({ server }, use) => use(server.url),
  scene: ["empty", { option: true }],
  hasExtras: [true, { option: true }],

  control: [
    async ({ server, scene, contract, hasExtras }, use) => {
      const control: Fixtures["control"] = async (name, payload = {}) => {
        const answer = await server.app.inject({ method: "POST", url: `/test/${name}`, payload });
        if (answer.statusCode !== 200) throw new Error(`/test/${name} answers ${answer.body}`);
        return answer.json();
      };
      await control("reset", { scene });
      contract.begin(hasExtras);
      await use(control);
      expect(contract.end(), "sent against the agreement with other servers").toEqual([]);
      // Whatever people did, money is neither made nor lost.
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
    },
    { auto: true },
  ],

  visitor: async ({ browser }, use) => {
    const pages: Page[] = [];
    const faults: Error[] = [];
    await use(async (storageState, proxy) => {
      const context = await browser.newContext({ storageState, proxy });
      const page = await context.newPage();
      pages.push(page);
      await pressLikeAPerson(page);
      page.on("pageerror", (error) => faults.push(error));
      await page.goto("/");
      return page;
    });
    for (const page of pages) await page.context().close();
    expect(faults, "errors that the app did not deal with").toEqual([]);
  },

  person: async ({ visitor, control, server }, use) => {
    const enter = async (answer: AuthPayload, line?: Line): Promise<Person> => {
      const { user } = answer;
      const page = await visitor(signedIn(server.url, answer), line);
      await page.waitForFunction(() => globalThis.selvara?.current());
      return {
        user,
        page,
        open: async (...route) => {
          await page.evaluate((words) => globalThis.selvara.open(...words), route);
          // The screen below may have buttons of the same name.
          await page.waitForFunction((name) => globalThis.selvara.current() === name, route[0]);
        },
        secondDevice: () => enter({ user, ...server.core.sessions.open(user.ID, "second device") }),
      };
    };
    await use(async (account, line) => enter(await control<AuthPayload>("account", account), line));
  },
});
