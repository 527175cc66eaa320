// Entry point of all commands: `node scripts/run.mjs NAME` runs scripts/commands/NAME.ts. Depends only on Node, and
// installs missing packages first.
import { execSync } from "node:child_process";
import { readFileSync, statSync } from "node:fs";
import { createRequire } from "node:module";
import { setTimeout as wait } from "node:timers/promises";
import { fileURLToPath } from "node:url";

process.chdir(fileURLToPath(new URL("..", import.meta.url)));
refuseOldNode();
endWithNpm();
await install();
await import("tsx");
const [name, ...options] = process.argv.slice(2);
const require = createRequire(import.meta.url);
try {
  require("./texts.ts").writeTextLists();
  await require(`./commands/${name}.ts`).run(options);
} catch (error) {
  console.error(error.name === "UserError" ? error.message : error);
  process.exit(1);
}

function refuseOldNode() {
  const needed = JSON.parse(readFileSync("package.json", "utf8")).engines.node.replace(">=", "");
  const [major, minor] = needed.split(".").map(Number);
  const [ownMajor, ownMinor] = process.versions.node.split(".").map(Number);
  if (ownMajor > major || (ownMajor === major && ownMinor >= minor)) return;
  console.error(
    `Selvara needs Node ${needed} or newer. This is ${process.versions.node}. Get it from https://nodejs.org`,
  );
  process.exit(1);
}

/** Ends this process together with npm: the shell in between doesn't forward the signal. */
function endWithNpm() {
  const { ppid, env } = process;
  if (!env.npm_lifecycle_event) return;
  const end = () => process.ppid !== ppid && process.kill(process.pid, "SIGTERM");
  setInterval(end, 500).unref();
}

async function install() {
  if (isInstalled()) return;
  await wait(500); // another npm may be about to finish
  if (isInstalled()) return;
  console.log("Installing the packages. The first time this takes a minute.");
  try {
    execSync("npm ci --no-audit --no-fund --loglevel=error", { stdio: "inherit" });
  } catch {
    console.error("Failed to install the packages. See npm's message above.");
    process.exit(1);
  }
}

/** npm writes this file last, so an interrupted installation lacks it. */
function isInstalled() {
  const installed = statSync("node_modules/.package-lock.json", { throwIfNoEntry: false });
  return installed !== undefined && installed.mtimeMs >= statSync("package-lock.json").mtimeMs;
}
