/*
 * Renders the whole app in Jest and answers its fetch calls from a real server in the same
 * process, through server.app.inject. Each visit opens a route, waits until the app is idle and
 * shows a title, and collects problems in the shared faults, which the first test expects to be
 * empty at its end. The second test ignores faults and checks only that the app comes to rest
 * while screens pile up. Idleness depends on the waiting counter, which the replaced fetch keeps.
 */
import { performance } from "node:perf_hooks";
import { format } from "node:util";
import { render, screen } from "@testing-library/react-native";
import { App } from "app/App";
import { isOpenTo, type RouteName, routes } from "app/routes";
import { API_BASE_URL } from "core/api/config";
import { navigationRef, open, whenOpened } from "core/navigation/open";
import { queryClient } from "core/query/queryClient";
import { login } from "core/session/session";
import { findParameters, giveVeraFullAccess } from "../../e2e/parameters";
import { type RunningServer, startServer } from "../../server/index";
import { signIn } from "../../server/testing/visitor";
import { watchReads } from "./watchReads";

let server: RunningServer;
let parameters: Partial<Record<string, object>>;
/** Number of pending requests. */
let waiting = 0;
/**
 * A set, because the same fault can be reported on every render of a screen.
 */
const faults = new Set<string>();

beforeAll(async () => {
  server = await startServer();
  giveVeraFullAccess(server);
  parameters = await findParameters(server);
  globalThis.fetch = async (address, { method, headers, body } = {}) => {
    waiting++;
    const url = String(address).replace(API_BASE_URL, "");
    const answer = await server.app.inject({ method, url, headers, payload: body } as object);
    waiting--;
    const text = async () => answer.body;
    // Imitates only part of a Response. The Map offers get like real Headers, but matches names by
    // exact case.
    return { status: answer.statusCode, headers: new Map(Object.entries(answer.headers)), text } as never;
  };
});
afterAll(() => {
  queryClient.clear();
  return server.close();
});

/** Whether the app is idle for the given time in milliseconds. */
async function isIdle(time: number): Promise<boolean> {
  // Processor time covers the whole process, including the server, and comes in microseconds. In a
  // wait of 20 ms, the app counts as idle if less than 10 ms of it were used.
  const [begin, used] = [performance.now(), process.cpuUsage()];
  await new Promise((resolve) => setTimeout(resolve, time));
  const { user, system } = process.cpuUsage(used);
  return waiting === 0 && (user + system) / 1000 < (performance.now() - begin) / 2;
}

/** Waits until the app is idle and the condition holds. Returns false after a timeout. */
async function settles(holds = () => true, time = 20): Promise<boolean> {
  // The condition is asked only after an idle period, so it never sees a screen that is still
  // loading.
  for (const end = Date.now() + 20_000; Date.now() < end; ) if ((await isIdle(time)) && holds()) return true;
  return false;
}

async function start() {
  await render(<App />);
  globalThis.IS_REACT_ACT_ENVIRONMENT = false; // from here on React schedules its own updates, as on a phone
  await settles(() => navigationRef.isReady());
}

function hasTitle(): boolean {
  // The last screen in the tree is the top of the stack. It needs exactly one heading of level 1,
  // so a second title is a fault just like a missing one.
  const top = screen.container.queryAll(({ type }) => type === "RNSScreen").at(-1);
  return top?.queryAll(({ props }) => props["aria-level"] === 1).length === 1;
}

async function visit(name: RouteName) {
  // Turns errors logged during the visit into faults instead of printing them, cut to their first
  // line.
  const report = jest.spyOn(console, "error").mockImplementation((...words) => {
    faults.add(`${name}: ${format(...words).split("\n", 1)}`);
  });
  open(name as "Chat", parameters[name] as never);
  await whenOpened();
  if (!(await settles(hasTitle))) faults.add(`${name} has no title or never stops rendering`);
  report.mockRestore();
}

const openTo = (isLoggedIn: boolean) =>
  (Object.keys(routes) as RouteName[]).filter((name) => isOpenTo(routes[name], isLoggedIn));

test("every screen renders with a title, and reads only fields of the contract", async () => {
  watchReads((fault) => faults.add(fault));
  await start();
  // These must come before the login below, as they are the screens for logged-out users.
  for (const name of openTo(false)) await visit(name);
  const { user, tokens } = signIn(server, "vera");
  await login(user, tokens);
  for (const [place, name] of openTo(true).entries()) {
    if (place % 8 === 0) await visit("Portal"); // closes the other screens
    await visit(name);
  }
  expect([...faults]).toEqual([]);
}, 600_000);

test("the app goes idle, however many screens are in the stack", async () => {
  await start();
  for (const name of ["MarketHome", "ProductDetails", "Checkout", "CafeHome", "CafeCart"] as const) {
    await visit(name);
    await isIdle(1000); // React retries failed renders only after a while
    // Asks for 200 ms of rest instead of the usual 20, so that slow repeated updates are noticed
    // too. The name is compared along with the result only to show up in the failure message.
    expect([name, await settles(undefined, 200)]).toEqual([name, true]);
  }
});
