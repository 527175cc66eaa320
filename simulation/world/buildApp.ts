import { statSync } from "node:fs";
import path from "node:path";
import { build, type Plugin } from "esbuild";
import { compile } from "./compile";

/** Packages without native code. The others are replaced by `phone/nativeModules.tsx`. */
const pure =
  /^(react|scheduler|react-reconciler|react-is|test-renderer|@tanstack|@react-navigation|i18next|use-sync-external-store|use-latest-callback|nanoid|fast-deep-equal|escape-string-regexp|query-string|decode-uri-component|filter-obj|split-on-first|standard-navigation|marked)(\/|$)/;
const ours = /^(\.|(app|core|features|i18n|platform|simulation)\/)/;
const picture = /\.(png|jpe?g|webp|svg|mp3|wav|ttf)$/;
const endings = [".native.ts", ".native.tsx", ".android.ts", ".android.tsx", ".ts", ".tsx", "", "/index.ts"];

const isFile = (file: string) => statSync(file, { throwIfNoEntry: false })?.isFile();

const phone: Plugin = {
  name: "phone",
  setup({ onResolve, onLoad }) {
    onResolve({ filter: /^[^/]/ }, ({ path: name, importer, kind }) => {
      const isPackage = importer.includes("node_modules");
      if (kind === "entry-point") return undefined;
      if (picture.test(name)) return { path: name, namespace: "kit" };
      if (!isPackage && ours.test(name)) {
        const address = name.startsWith(".")
          ? path.resolve(path.dirname(importer), name)
          : path.resolve(name);
        return { path: endings.map((ending) => address + ending).find(isFile) };
      }
      return name.startsWith(".") || pure.test(name) ? undefined : { path: name, namespace: "kit" };
    });
    onLoad({ filter: /\.tsx?$/ }, async ({ path: file }) => ({
      contents: await compile(file),
      loader: "tsx",
    }));
    onLoad({ filter: /.*/, namespace: "kit" }, ({ path: name }) => ({
      contents: `module.exports = require("${path.resolve("simulation/phone/nativeModules.tsx")}").moduleOf("${name}");`,
      resolveDir: ".",
    }));
  },
};

/** Bundles the whole app for simulated phones. Jest calls it once, before the first test. */
export default async function buildApp() {
  await build({
    entryPoints: ["app/index.ts"],
    outfile: "build/simulation/app.js",
    bundle: true,
    format: "iife",
    platform: "neutral",
    mainFields: ["module", "main"],
    conditions: ["require"],
    resolveExtensions: [".native.js", ".js", ".tsx", ".ts"],
    target: "node20",
    jsx: "automatic",
    loader: { ".js": "jsx" },
    define: { __DEV__: "false", "process.env.NODE_ENV": '"production"', "process.env.EXPO_OS": '"android"' },
    plugins: [phone],
    logLevel: "error",
  });
}
