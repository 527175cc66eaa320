import { type BrowserContextOptions, test as base, expect, type Page } from "@playwright/test";
import type { AuthPayload, User } from "core/session/user";
import { type RunningServer, startServer } from "../server/index";
import type { Scene } from "../server/seeds/scenes";
import { ContractServer } from "./agreed/contractServer";
import { findWrongMoney } from "./money";
import { pressLikeAPerson } from "./pace";
import { signedIn } from "./signedIn";
import { skipSplash } from "./splash";

export { named, t } from "./texts";

export { expect };

/** Fields of the user's record, plus a password and an initial balance. */
type Account = Partial<User> & { password?: string; balance?: number; bonusBalance?: number };

export interface Person {
  user: User;
  page: Page;
  /** Opens a screen by its route's name, like the app's own `open`. */
  open: (...route: Parameters<typeof selvara.open>) => Promise<void>;
  /** The same user, signed in on a second device. */
  secondDevice: () => Promise<Person>;
}

/** Proxy between browser and server, such as `slowConnection`. */
type Line = BrowserContextOptions["proxy"];

interface Fixtures {
  /** Initial data, empty by default: `test.use({ scene: "community" })`. */
  scene: Scene;
  /** Whether the server supports the optional contract `e2e/agreed/extras.json`. */
  hasExtras: boolean;
  /** Calls one of the server's test controls: `control("clock", { advance: 60_000 })`. */
  control: <Answer>(name: string, values?: object) => Promise<Answer>;
  /** Opens the app in a new browser, optionally with a stored state. */
  visitor: (state?: BrowserContextOptions["storageState"], line?: Line) => Promise<Page>;
  /** Creates an account and opens the app signed in, in a new browser. */
  person: (account?: Account, line?: Line) => Promise<Person>;
}

export const test = base.extend<Fixtures, { server: RunningServer; contract: ContractServer }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the needed fixtures from the parameter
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
        if (answer.statusCode !== 200) throw new Error(`/test/${name} failed: ${answer.body}`);
        return answer.json();
      };
      await control("reset", { scene });
      contract.begin(hasExtras);
      await use(control);
      expect(contract.end(), "violations of the contract with other servers (e2e/agreed)").toEqual([]);
      // No test may create or lose money.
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
      await Promise.all([pressLikeAPerson(page), skipSplash(page)]);
      page.on("pageerror", (error) => faults.push(error));
      await page.goto("/");
      return page;
    });
    for (const page of pages) await page.context().close();
    expect(faults, "unhandled errors in the app").toEqual([]);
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
          // The previous screen may have buttons with the same name.
          await page.waitForFunction((name) => globalThis.selvara.current() === name, route[0]);
        },
        secondDevice: () => enter({ user, ...server.core.sessions.open(user.ID, "second device") }),
      };
    };
    await use(async (account, line) => enter(await control<AuthPayload>("account", account), line));
  },
});
