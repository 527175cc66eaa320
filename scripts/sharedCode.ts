import { createHash } from "node:crypto";
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import path from "node:path";
import { runInNewContext } from "node:vm";

const scripts = "/_expo/static/js/web";
/** Chunks that signed-in users need first: app/members/MemberProviders and the route with `isHome`. */
const home = /^(MemberProviders|PortalMainScreen)-/;

interface Module {
  id: number;
  /** Modules that it needs immediately, without lazily loaded ones. */
  needs: number[];
  code: string;
}

/**
 * The bundler puts all modules shared by lazy screens into one script that loads with the page. This splits it in two
 * and removes it from the start: platform/lazyCode.web.ts loads the part that the portal needs, and the rest later.
 * Otherwise each new feature would slow down the start.
 */
export function sendSharedCodeLater(build: string): void {
  const folder = path.join(build, scripts);
  const modules = new Map<string, Module[]>();
  for (const name of readdirSync(folder))
    if (!name.startsWith("__expo-metro-runtime")) modules.set(name, readModules(path.join(folder, name)));
  const needs = new Map([...modules.values()].flat().map((module) => [module.id, module.needs]));
  const wanted = new Set<number>();
  const want = (id: number) => {
    if (wanted.has(id)) return;
    wanted.add(id);
    needs.get(id)?.forEach(want);
  };
  for (const [name, own] of modules) if (home.test(name)) for (const { id } of own) want(id);

  const shared = [...modules.keys()].find((name) => name.startsWith("__common-")) as string;
  const early = [...modules.keys()].filter((name) => home.test(name));
  const write = (name: string, isPart: (id: number) => boolean) => {
    const parts = modules.get(shared)?.filter(({ id }) => isPart(id)) ?? [];
    const code = parts.map((part) => part.code).join("\n");
    const file = `${name}-${createHash("md5").update(code).digest("hex")}.js`;
    writeFileSync(path.join(folder, file), code);
    if (name === "home-code") early.push(file);
    return `<meta name="${name}" content="${scripts}/${file}" />`;
  };
  const places = write("home-code", (id) => wanted.has(id)) + write("shared-code", (id) => !wanted.has(id));
  rmSync(path.join(folder, shared));
  const page = path.join(build, "index.html");
  const script = new RegExp(`<script src="[^"]*/${shared}" defer></script>`);
  writeFileSync(page, readFileSync(page, "utf8").replace(script, places + fetchEarly(early)));
}

/** Preloads the portal's code for signed-in users, in parallel with the app's own. */
function fetchEarly(files: string[]): string {
  const addresses = JSON.stringify(files.map((file) => `${scripts}/${file}`));
  return `<script>
    if (localStorage.getItem("selvara-main:user"))
      for (const href of ${addresses})
        document.head.append(Object.assign(document.createElement("link"), { rel: "preload", as: "script", href }));
  </script>`;
}

/** A bundled script is a sequence of calls that define one module each. */
function readModules(file: string): Module[] {
  const modules: Module[] = [];
  const define = (work: unknown, id: number, needs: Record<string, number> & { paths?: object }) => {
    const { paths = {}, ...all } = needs;
    const code = `__d(${work},${id},${JSON.stringify(needs)});`;
    modules.push({ id, needs: Object.values(all).filter((need) => !(need in paths)), code });
  };
  runInNewContext(readFileSync(file, "utf8"), { __d: define, __r: () => {} });
  return modules;
}
