// The way into every command: `node scripts/run.mjs NAME` runs scripts/commands/NAME.ts.
// It needs nothing but Node, and installs what is missing first.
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
    `Selvara needs Node ${needed} or newer, and this is ${process.versions.node}. Get it from https://nodejs.org`,
  );
  process.exit(1);
}

/** npm passes an end on to the shell between us, which keeps it to itself. */
function endWithNpm() {
  const { ppid, env } = process;
  if (!env.npm_lifecycle_event) return;
  const end = () => process.ppid !== ppid && process.kill(process.pid, "SIGTERM");
  setInterval(end, 500).unref();
}

async function install() {
  if (isInstalled()) return;
  await wait(500); // another npm may be at its last line
  if (isInstalled()) return;
  console.log("Installing the packages. The first time this takes a minute.");
  try {
    execSync("npm ci --no-audit --no-fund --loglevel=error", { stdio: "inherit" });
  } catch {
    console.error("The packages could not be installed. npm says why above.");
    process.exit(1);
  }
}

/** npm writes this file last, so that a broken-off installation shows. */
function isInstalled() {
  const installed = statSync("node_modules/.package-lock.json", { throwIfNoEntry: false });
  return installed !== undefined && installed.mtimeMs >= statSync("package-lock.json").mtimeMs;
}
