import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { finish, step } from "../steps";
import { type Outcome, runExpo } from "../tools";
import { runTests } from "./test";

/** Far more than it ever takes: whoever waits for the outcome gets one. */
const longestRun = 70 * 60_000;

/** All tests, and the proof that the app still builds for phones. */
export async function run() {
  process.env.CI ??= "1";
  setTimeout(giveUp, longestRun).unref();
  await runTests();
  const folder = mkdtempSync(path.join(tmpdir(), "phones-"));
  try {
    await step("Android and iOS bundles", () => bundleForPhones(path.join(folder, "bundles")));
    await step("Android and iOS projects", () => writeNativeProjects(path.join(folder, "projects")));
  } finally {
    rmSync(folder, { recursive: true });
  }
  finish();
}

function giveUp(): void {
  console.error("This takes too long: something is stuck. The last lines tell what had ended.");
  process.kill(process.pid, "SIGTERM"); // ends the running programs too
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

/** In a copy, because it writes beside the app's settings, and into package.json too. */
async function writeNativeProjects(folder: string): Promise<Outcome> {
  const left = ["node_modules", "build", "data", "look", "test-results", "android", "ios", ".git", ".expo"];
  cpSync(".", folder, { recursive: true, filter: (name) => !left.includes(name) });
  symlinkSync(path.resolve("node_modules"), path.join(folder, "node_modules"), "junction");
  const outcome = await runExpo(["prebuild", "--no-install", folder]);
  const projects = ["android/app/build.gradle", "ios/Podfile"].map((file) => path.join(folder, file));
  return { ...outcome, isGood: outcome.isGood && projects.every((file) => existsSync(file)) };
}
