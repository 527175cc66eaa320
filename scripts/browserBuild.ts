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
import { sendSharedCodeLater } from "./sharedCode";
import { runExpo, UserError } from "./tools";

const builds = path.resolve("build");
const lock = path.join(builds, "lock");
const sources = [
  ...["app", "assets", "core", "features", "i18n", "platform", "public"],
  ...["app.config.ts", "babel.config.js", "metro.config.js", "package-lock.json", "tsconfig.web.json"],
];

/**
 * Returns the folder with the browser build of the current sources, and creates it if necessary. Each state of the
 * sources has its own folder, so that running servers aren't affected. In draft builds, a broken screen fails when it
 * is opened, not during the build.
 */
export async function buildForBrowser(kind: "web" | "draft" = "web"): Promise<string> {
  const find = () => {
    const folder = folderOf(kind);
    return existsSync(folder) ? use(folder) : undefined;
  };
  return find() ?? (await inTurn(async () => find() ?? (await build(kind))));
}

const folderOf = (kind: string) => path.join(builds, `${kind}-${hashSources()}`);

async function build(kind: "web" | "draft"): Promise<string> {
  console.log("Building the browser version.");
  const folder = folderOf(kind);
  const unfinished = path.join(builds, "unfinished");
  rmSync(unfinished, { recursive: true, force: true });
  const options = ["export", "--platform", "web", "--output-dir", unfinished];
  const { isGood, output } = await runExpo(options, { DRAFT_BUILD: kind === "draft" ? "1" : "" });
  if (!isGood) throw new UserError(`Failed to build the browser version.\n\n${output}`);
  sendSharedCodeLater(unfinished);
  await compressFolder(unfinished, kind === "draft");
  renameSync(unfinished, folder);
  removeOldBuilds();
  return use(folder);
}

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

/** Marks the build as used by this process, which protects it from deletion. */
function use(folder: string): string {
  writeFileSync(`${folder}.${process.pid}`, "");
  utimesSync(folder, new Date(), new Date());
  return folder;
}

/** Keeps builds in use and the last few others. */
function removeOldBuilds(): void {
  const remove = (name: string) => rmSync(path.join(builds, name), { recursive: true, force: true });
  const inUse = new Set<string>();
  for (const mark of readdirSync(builds).filter((name) => name.includes("."))) {
    const [build = "", process] = mark.split(".");
    if (isRunning(process)) inUse.add(build);
    else remove(mark);
  }
  const timeOf = (name: string) => statSync(path.join(builds, name)).mtimeMs;
  const idle = readdirSync(builds).filter((name) => /^(web|draft)-\w+$/.test(name) && !inUse.has(name));
  for (const name of idle.sort((a, b) => timeOf(b) - timeOf(a)).slice(5)) remove(name);
}

/** Runs one build at a time. After waiting for the lock, the build often exists already. */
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
    // Removes the lock if its process has died.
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
