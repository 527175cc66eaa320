/*
 * Finds import statements with a regular expression and reports those that break the project's
 * structure. readImports builds one map from each file to the files it imports, and all checks
 * work on that map. refuse judges a single import by the folders at both ends, while the other
 * checks need the whole map to find unused files, screens behind an index.ts and cycles. Paths in
 * the map are relative to the root and use forward slashes on every system, which the folder rules
 * rely on. An empty result means that there are no faults.
 */
import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";

interface Import {
  target: string;
  /** Only "value" imports are loaded immediately. */
  kind: "value" | "type" | "lazy";
}

/**
 * Ordered from top to bottom, and refuse compares the positions: a layer may import from itself
 * and from those after it.
 */
const layers = ["app", "features", "core", "platform"];
export const folders = [...layers, "i18n", "server", "e2e", "scripts"];
/** Modules without dependencies that the server may import from the app, because both need the same rules. */
const shared = [
  "core/files/videoPlace.ts",
  "core/language/wallTime.ts",
  "core/map/hasPlace.ts",
  "core/session/user.ts",
  "core/words.ts",
  "features/ads/adCategories.ts",
  "features/market/orders/orderStatuses.ts",
];
const howToRegister =
  "Register screens in their feature's routes.ts, new routes.ts files in app/routes.ts, and server modules in server/index.ts.";
/**
 * The groups are: the "type" keyword, the imported names, their source, the source of a bare
 * import, and that of a lazy one. Static statements must start a line, but their names may span
 * several lines; excluding quotes and semicolons there keeps a match from running into the next
 * statement. Only double quotes are recognized.
 */
const statement =
  /^(?:import|export)\s+(?:(type)\s)?([^"';]*?)\bfrom\s+"([^"]+)"|^import\s+"([^"]+)"|\bimport\("([^"]+)"\)/gm;

/** Checks which folders may import each other. The rules for packages are in biome.json. */
export function findImportFaults(root = "."): string[] {
  const files = readImports(root);
  const faults = [...files].flatMap(([file, imports]) =>
    imports.flatMap(({ target, kind }) => {
      const reason = refuse(file, target, kind);
      return reason ? [`${file} imports ${target}: ${reason}`] : [];
    }),
  );
  return [
    ...faults,
    ...findUnused(files),
    ...findUnusedWebFiles(files),
    ...findScreensBehindIndexes(files),
    ...findCycles(files),
  ];
}

/**
 * Returns the reason why an import is forbidden, or undefined if it is allowed. The server's rule
 * has to come first, because the server isn't a layer and the next check lets everything outside
 * the layers pass.
 */
function refuse(file: string, target: string, kind: Import["kind"]): string | undefined {
  const [from = "", feature] = file.split("/");
  const [to = "", otherFeature, ...inside] = target.split("/");
  if (from === "server" && layers.includes(to) && kind !== "type" && !shared.includes(target))
    return "the server may import only types from the app.";
  if (!layers.includes(from)) return undefined;
  if (["server", "e2e", "scripts"].includes(to)) return "it isn't part of the app.";
  // For example, core (2) may not import from features (1), but features may import from core.
  if (layers.includes(to) && layers.indexOf(to) < layers.indexOf(from))
    return `${from} is a layer below ${to}.`;
  if (to !== "features" || (from === "features" && feature === otherFeature)) return undefined;
  // Compares the whole path inside the feature, so "features/market/orders/index.ts" is no
  // entrance: its inside is "orders/index.ts".
  const open = from === "app" ? ["index.ts", "routes.ts"] : ["index.ts"];
  if (open.includes(inside.join("/"))) return undefined;
  return `import it from features/${otherFeature}, whose index.ts exports what other features may use. Open screens by route name.`;
}

/** Finds files that nothing imports: unfinished or obsolete ones. */
function findUnused(files: Map<string, Import[]>): string[] {
  // Imports of any kind count as use, so a screen that only a routes.ts loads lazily isn't
  // reported.
  const used = new Set([...files.values()].flat().map(({ target }) => target));
  const byHand = /\.test\.tsx?$|^server\/seeds\//;
  return [...files.keys()]
    .filter((file) => /^(features|core|server)\//.test(file) && !byHand.test(file) && !used.has(file))
    .map((file) => `Nothing imports ${file}. ${howToRegister}`);
}

/** The bundler resolves "x.web.ts" and "x.ts" before "x.web.tsx". */
function findUnusedWebFiles(files: Map<string, Import[]>): string[] {
  return [...files.keys()]
    .filter((file) => /\.web\.tsx$/.test(file) && files.has(file.replace(".web.tsx", ".ts")))
    .map((file) => `${file} is never used: the file without ".web" has to end with ".tsx" too.`);
}

function findScreensBehindIndexes(files: Map<string, Import[]>): string[] {
  // Only the index.ts directly in a feature's folder counts. The search follows value imports, so
  // an index may still lead to a screen through a lazy import.
  const indexes = [...files.keys()].filter((file) => /^features\/[^/]+\/index\.ts$/.test(file));
  return indexes.flatMap((index) => {
    const way = findPath(files, index, (file) => /Screen(\.\w+)?\.tsx$/.test(file));
    return way ? [`An index.ts must not import a screen, not even indirectly: ${way.join(" -> ")}`] : [];
  });
}

function findCycles(files: Map<string, Import[]>): string[] {
  // Files of cycles that were already reported. Without it, a cycle of three files would be
  // reported three times, once from each.
  const told = new Set<string>();
  return [...files.keys()].flatMap((start) => {
    if (told.has(start)) return [];
    const way = findPath(files, start, (file) => file === start);
    for (const file of way ?? []) told.add(file);
    return way ? [`Import cycle: ${way.join(" -> ")}`] : [];
  });
}

/** Breadth-first search for the shortest import path from a file to a matching one. */
function findPath(files: Map<string, Import[]>, start: string, isGoal: (file: string) => boolean) {
  // Maps each file found to the one that imports it, and also marks it as visited. The start isn't
  // entered, so that it can be found again as a target, which is how findCycles recognizes a
  // cycle.
  const cameFrom = new Map<string, string>();
  const waiting = [start];
  // The loop also visits files that are pushed while it runs, so the array serves as a queue.
  for (const file of waiting) {
    for (const { target, kind } of files.get(file) ?? []) {
      // Type imports vanish and lazy ones load later, so neither makes a file load another
      // immediately.
      if (kind !== "value" || cameFrom.has(target)) continue;
      cameFrom.set(target, file);
      waiting.push(target);
      if (!isGoal(target)) continue;
      const way = [target];
      // Walks back to the start and has to stop there explicitly: in a cycle the start has an
      // entry in cameFrom too, so the walk would never end.
      for (let step: string | undefined = file; step; step = step === start ? undefined : cameFrom.get(step))
        way.unshift(step);
      return way;
    }
  }
  return undefined;
}

function readImports(root: string): Map<string, Import[]> {
  const names = folders.flatMap((folder) => listCode(folder, root));
  // Groups the variants of a file under the address that imports use: "platform/share" leads to
  // share.ts and share.web.ts. An import then counts for each variant.
  const siblings = new Map<string, string[]>();
  for (const name of names) {
    const address = name.replace(/(\.(web|native|ios|android))?\.tsx?$/, "");
    siblings.set(address, [...(siblings.get(address) ?? []), name]);
  }
  const resolve = (file: string, address: string) => {
    // Addresses without a leading dot start at the root. Packages match no file, get an empty list
    // and so drop out.
    const target = address.startsWith(".") ? path.posix.join(path.posix.dirname(file), address) : address;
    return siblings.get(target) ?? siblings.get(`${target}/index`) ?? [];
  };
  return new Map(
    names.map((file) => {
      const code = readFileSync(path.join(root, file), "utf8");
      const imports = Array.from(code.matchAll(statement), ([, type, members = "", from, bare, lazy]) => {
        // Also recognizes "{ type A, type B }". A mixed list such as "{ type A, b }" remains a
        // value import, because b has to be loaded.
        const isType = type || /^\{(\s*type\s[^,}]+,?)+\s*\}\s*$/.test(members);
        const kind: Import["kind"] = lazy ? "lazy" : isType ? "type" : "value";
        return resolve(file, from ?? bare ?? lazy ?? "").map((target) => ({ target, kind }));
      });
      return [file, imports.flat()];
    }),
  );
}

/** TypeScript files in a folder. */
export function listCode(folder: string, root = "."): string[] {
  // Leaves out .d.ts files, and replaces Windows separators because the paths serve as keys and
  // are compared with "/".
  return readdirSync(path.join(root, folder), { recursive: true, encoding: "utf8" })
    .filter((name) => /(?<!\.d)\.tsx?$/.test(name))
    .map((name) => path.posix.join(folder, name.replaceAll(path.sep, "/")));
}
