import { buildForBrowser } from "../browserBuild";

/** Builds the browser version if it is outdated, and starts the server. */
export async function run() {
  process.env.WEB_ROOT = await buildForBrowser();
  await import("../../server/main");
}
