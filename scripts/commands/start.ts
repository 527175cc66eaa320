import { buildForBrowser } from "../browserBuild";

/** Builds the browser version if it is out of date, and starts the server. */
export async function run() {
  process.env.WEB_ROOT = await buildForBrowser();
  await import("../../server/main");
}
