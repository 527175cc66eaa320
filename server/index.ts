/*
 * Builds and starts one complete server: settings open the core, Fastify gets its hooks and JSON
 * parser, the features register below /api and a few route groups at the root. The features share
 * one core, which also carries the accounts and the live connections. Order matters during setup:
 * the route listener and the guest limit have to come before the routes they cover, and data is
 * seeded once the plugins are ready but before the port opens. Closing ends the live connections
 * first and the core after them.
 */
import { promisify } from "node:util";
import multipart from "@fastify/multipart";
import fastify, { type FastifyInstance, type FastifyRequest, type RouteOptions } from "fastify";
import { account } from "./account/account";
import { legal } from "./account/legal";
import { profile } from "./account/profile";
import { registration } from "./account/registration";
import { signIn } from "./account/signIn";
import { socialSignIn } from "./account/socialSignIn";
import { ads } from "./ads/ads";
import { appLinks } from "./appLinks";
import { assistant } from "./assistant/assistant";
import { cafes } from "./cafes/cafes";
import { tableCodes } from "./cafes/tableCodes";
import { calls } from "./calls/calls";
import { channels } from "./channels/channels";
import { charity } from "./charity/charity";
import { connect } from "./connect/connect";
import { identifyCallers } from "./core/callers";
import { type Core, openCore } from "./core/core";
import { allowOrigin } from "./core/crossOrigin";
import { tidy } from "./core/input";
import { answerFailure } from "./core/refusal";
import { limitGuestRequests } from "./core/strangers";
import { dating } from "./dating/dating";
import { dhama } from "./dhama/dhama";
import { directory } from "./directory";
import { education } from "./education/education";
import { ekadashi } from "./ekadashi/ekadashi";
import { feed } from "./feed";
import { festivals } from "./festivals/festivals";
import { friends } from "./friends";
import { library } from "./library/library";
import { map } from "./map";
import { market } from "./market/market";
import { media } from "./media/media";
import { messages } from "./messages/messages";
import { news } from "./news/news";
import { outside } from "./outside/outside";
import { pathTracker } from "./pathTracker/pathTracker";
import { portal } from "./portal";
import { referral } from "./referral";
import { release } from "./release";
import { rooms } from "./rooms/rooms";
import { addDemoData } from "./seeds/community";
import { scenes } from "./seeds/scenes";
import { services } from "./services/services";
import { defaultSettings, type Settings } from "./settings";
import { support } from "./support/support";
import { testControls } from "./testing/controls";
import { travel } from "./travel/travel";
import { wallet } from "./wallet";
import { web } from "./web";
import { zevo } from "./zevo/zevo";

/** All routes below /api. Add new features here. */
const features = [
  signIn,
  socialSignIn,
  registration,
  profile,
  account,
  legal,
  directory,
  friends,
  calls,
  messages,
  rooms,
  library,
  assistant,
  support,
  map,
  travel,
  wallet,
  charity,
  referral,
  market,
  services,
  channels,
  cafes,
  portal,
  ekadashi,
  dating,
  media,
  feed,
  news,
  dhama,
  ads,
  festivals,
  connect,
  education,
  pathTracker,
  zevo,
  release,
];

export interface RunningServer {
  url: string;
  /** For tests: `app.inject(...)` sends a request without a network connection. */
  app: FastifyInstance;
  core: Core;
  /** All registered routes. */
  routes: RouteOptions[];
  /**
   * Goes through the preClose and onClose hooks set in startServer, so callers need not close the
   * core themselves.
   */
  close(): Promise<void>;
}

/** Several servers can run in one process. */
export async function startServer(options: Partial<Settings> = {}): Promise<RunningServer> {
  // A key that is present with the value undefined still replaces its default here, so leave out
  // options that aren't meant to change.
  const settings = { ...defaultSettings, ...options };
  const core = openCore(settings);
  // frameworkErrors covers requests that fail before a route is found, such as a malformed URL.
  // The error handler set below covers the rest, and both use one function so that failures look
  // alike.
  const app = fastify({ forceCloseConnections: true, frameworkErrors: answerFailure });
  const routes: RouteOptions[] = [];
  // Fastify reports only routes added after this hook, so it stands before all registrations.
  app.addHook("onRoute", (route) => void routes.push(route));
  // Open WebSockets would keep the server from closing.
  app.addHook("preClose", async () => {
    core.live.close();
    core.pushes.service.close();
  });
  app.addHook("onClose", async () => core.close());
  app.setErrorHandler(answerFailure);
  readJson(app);
  if (settings.devOrigin) allowOrigin(app, settings.devOrigin);
  if (settings.testControls) testControls(app, core);

  app.register(multipart);
  await limitGuestRequests(app); // applies only to routes registered after it
  app.register(
    async (api) => {
      // Hooks and decorators added to this scope stay inside it, so the root routes below don't
      // get them.
      identifyCallers(api, core);
      // The results are not awaited, so a feature has to add its routes synchronously.
      for (const feature of features) feature(api, core);
    },
    { prefix: "/api" },
  );
  outside(app, core);
  tableCodes(app, core);
  appLinks(app, core);
  web(app, core);
  // Both attach to the HTTP server itself and therefore share its port.
  core.live.attach(app.server);
  core.pushes.service.attach(app.server);

  await app.ready();
  // A database without accounts gets the chosen scene, and a failure there stops the start. One
  // that already has accounts only gets added demo data, and a failure there is logged while the
  // server starts anyway.
  if (core.accounts.count() === 0) await scenes[settings.scene](core);
  else
    await addDemoData(core).catch((error) =>
      console.error("Adding the demo data of new features failed:", error),
    );
  // listen returns the real address, so with port 0 the URL holds the port the system picked.
  const url = await app.listen({ port: settings.port, host: settings.host });
  return { url, app, core, routes, close: () => app.close() };
}

function readJson(app: FastifyInstance) {
  // "error" twice makes the parser refuse bodies with a "__proto__" key or a "constructor" that
  // carries a "prototype", instead of dropping those keys. It reports through a callback, hence
  // promisify below.
  const parse = app.getDefaultJsonParser("error", "error");
  app.addContentTypeParser(
    "application/json",
    { parseAs: "string" },
    async (request: FastifyRequest, body: string) => {
      if (body === "") return undefined; // some clients send a JSON content type without a body
      return tidy(await promisify(parse)(request, body));
    },
  );
}
