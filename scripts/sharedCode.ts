import { createHash } from "node:crypto";
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import path from "node:path";
import { runInNewContext } from "node:vm";

const scripts = "/_expo/static/js/web";
/** The code of what members see first, by the names of its files: app/members/Holders and the route that `isHome`. */
const home = /^(Holders|PortalMainScreen)-/;

interface Module {
  id: number;
  /** What it takes to run it. What it may load later isn't among that. */
  needs: number[];
  code: string;
}

/**
 * The bundler puts whatever two lazy screens share into one script, and sends that with the page. It is no part of the
 * start: platform/lazyCode.web.ts fetches it. What the portal does without becomes a second script, which comes later, or
 * each new area would keep everybody waiting.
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

/** Whoever is signed in goes on to the portal at once: its code comes beside the app's own, and not after it. */
function fetchEarly(files: string[]): string {
  const addresses = JSON.stringify(files.map((file) => `${scripts}/${file}`));
  return `<script>
    if (localStorage.getItem("selvara-main:user"))
      for (const href of ${addresses})
        document.head.append(Object.assign(document.createElement("link"), { rel: "preload", as: "script", href }));
  </script>`;
}

/** A script is a row of calls that each define a module. */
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
