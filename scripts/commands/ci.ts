import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { checkNativeProjects } from "../nativeProjects";
import { finish, step } from "../steps";
import { type Outcome, runExpo } from "../tools";
import { runTests } from "./test";

/** Timeout in milliseconds, far above the usual duration, so that a stuck run still ends with a result. */
const longestRun = 70 * 60_000;

/** All tests, and builds for Android and iOS. */
export async function run() {
  process.env.CI ??= "1";
  setTimeout(giveUp, longestRun).unref();
  await runTests();
  const folder = mkdtempSync(path.join(tmpdir(), "phones-"));
  try {
    await step("Android and iOS bundles", () => bundleForPhones(path.join(folder, "bundles")));
    await step("Android and iOS projects", () => checkNativeProjects(path.join(folder, "plain"), false));
    await step("the projects with pushes", () => checkNativeProjects(path.join(folder, "pushes"), true));
  } finally {
    rmSync(folder, { recursive: true });
  }
  finish();
}

function giveUp(): void {
  console.error("Timed out. The last lines show which steps had finished.");
  process.kill(process.pid, "SIGTERM"); // also ends child processes
}

async function bundleForPhones(folder: string): Promise<Outcome> {
  const outcome = await runExpo([
    "export",
    "--platform",
    "android",
    "--platform",
    "ios",
    "--output-dir",
    folder,
  ]);
  const isBytecode = (outcome.output.match(/\.hbc\b/g) ?? []).length >= 2;
  return { ...outcome, isGood: outcome.isGood && isBytecode };
}
