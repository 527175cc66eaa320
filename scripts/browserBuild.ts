import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import path from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { compressFolder } from "./compress";
import { runExpo } from "./tools";

const builds = path.resolve("build");
const lock = path.join(builds, "lock");
const sources = [
  ...["app", "assets", "core", "features", "i18n", "platform", "public"],
  ...["app.config.ts", "babel.config.js", "metro.config.js", "package-lock.json", "tsconfig.web.json"],
];

/**
 * Answers the folder with the browser version of the present sources, and builds it if need be. Each state of the
 * sources has a folder of its own, so that nothing changes beneath a server that runs.
 */
export async function buildForBrowser(): Promise<string> {
  return findBuild() ?? (await inTurn(async () => findBuild() ?? (await build())));
}

function findBuild(): string | undefined {
  const folder = folderOf(hashSources());
  return existsSync(folder) ? use(folder) : undefined;
}

async function build(): Promise<string> {
  console.log("Building the browser version.");
  const hash = hashSources();
  const draft = path.join(builds, "draft");
  rmSync(draft, { recursive: true, force: true });
  const { passed, output } = await runExpo(["export", "--platform", "web", "--output-dir", draft]);
  if (!passed) {
    // Somebody was just saving a file.
    if (hash !== hashSources()) return build();
    throw new Error(`The browser version could not be built.\n\n${output}`);
  }
  sendSharedCodeLater(path.join(draft, "index.html"));
  await compressFolder(draft);
  renameSync(draft, folderOf(hash));
  removeOldBuilds();
  return use(folderOf(hash));
}

const folderOf = (hash: string) => path.join(builds, `web-${hash}`);

function hashSources(): string {
  const hash = createHash("sha256");
  for (const file of sources.flatMap(listFiles)) hash.update(file).update(readFileSync(file));
  return hash.digest("hex").slice(0, 16);
}

function listFiles(source: string): string[] {
  if (!statSync(source).isDirectory()) return [source];
  return readdirSync(source, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.(test|d)\.tsx?$/.test(entry.name))
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();
}

/** What lazy screens share is no part of the start: platform/lazyCode.web.ts fetches it before the first of them. */
function sendSharedCodeLater(page: string): void {
  const script = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  writeFileSync(page, readFileSync(page, "utf8").replace(script, '<meta name="shared-code" content="$1" />'));
}

/** Leaves a mark of this process, which keeps the build for as long as it runs. */
function use(folder: string): string {
  writeFileSync(`${folder}.${process.pid}`, "");
  utimesSync(folder, new Date(), new Date());
  return folder;
}

function removeOldBuilds(): void {
  const remove = (name: string) => rmSync(path.join(builds, name), { recursive: true, force: true });
  const names = readdirSync(builds).filter((name) => name.startsWith("web-"));
  for (const name of names) if (name.includes(".") && !isRunning(name.split(".")[1])) remove(name);
  const used = new Set(readdirSync(builds).flatMap((name) => (name.includes(".") ? name.split(".")[0] : [])));
  const timeOf = (name: string) => statSync(path.join(builds, name)).mtimeMs;
  const unused = names.filter((name) => !name.includes(".") && !used.has(name));
  for (const name of unused.sort((a, b) => timeOf(b) - timeOf(a)).slice(3)) remove(name);
}

/** One build at a time: whoever waits often finds what they need when their turn comes. */
async function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  mkdirSync(builds, { recursive: true });
  while (!takeLock()) await wait(200);
  try {
    return await work();
  } finally {
    rmSync(lock, { force: true });
  }
}

function takeLock(): boolean {
  try {
    writeFileSync(lock, String(process.pid), { flag: "wx" });
    return true;
  } catch {
    // One that was left behind by a broken-off build is no reason to wait.
    const owner = existsSync(lock) && readFileSync(lock, "utf8");
    if (owner && !isRunning(owner)) rmSync(lock, { force: true });
    return false;
  }
}

function isRunning(id = ""): boolean {
  try {
    process.kill(Number(id), 0);
    return true;
  } catch {
    return false;
  }
}
