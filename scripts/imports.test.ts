/*
 * Writes a small project into a temporary folder and runs findImportFaults on it, once as it is
 * and once per table row with a file added or replaced. The unchanged project has to be free of
 * faults, so that what a row expects can only come from its change. The files must really exist,
 * because the checker lists folders and reads code from disk. Every test gets its own root, which
 * is removed afterwards, so rows don't see each other's files.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { findImportFaults } from "./imports";

/**
 * Covers the permitted special cases too: the app imports a routes.ts, a route loads its screen
 * lazily, the server imports only a type, and scripts/start.ts keeps server/index.ts from counting
 * as unused.
 */
const project = {
  "app/App.tsx": 'import { routes } from "features/market/routes";\nimport { price } from "features/market";',
  "features/market/index.ts": 'export { price } from "./price";',
  "features/market/price.ts": 'import type { Json } from "core/records";\nexport const price = 1;',
  "features/market/routes.ts": 'export const routes = { Market: () => import("./MarketScreen") };',
  "features/market/MarketScreen.tsx": 'import { price } from "./price";',
  "core/records.ts": 'import { share } from "platform/share";',
  "platform/share.ts": "",
  "platform/share.web.ts": "",
  "server/index.ts": 'import { market } from "./market";',
  "scripts/start.ts": 'import "../server/index";',
  "server/market.ts": 'import type { price } from "features/market/price";',
};

let root: string;
beforeEach(() => {
  root = mkdtempSync(path.join(tmpdir(), "imports-"));
});
afterEach(() => rmSync(root, { recursive: true }));

function check(changes: Record<string, string>) {
  // The checker lists all its folders and readdirSync throws on a missing one, so folders without
  // any project files are needed too.
  for (const folder of ["i18n", "e2e", "scripts"]) mkdirSync(path.join(root, folder), { recursive: true });
  // Changes are spread last, so a row can replace a file of the project, such as
  // features/market/price.ts.
  for (const [file, code] of Object.entries({ ...project, ...changes })) {
    mkdirSync(path.join(root, path.dirname(file)), { recursive: true });
    writeFileSync(path.join(root, file), code);
  }
  return findImportFaults(root);
}

test("reports no faults in a valid project", () => {
  expect(check({})).toEqual([]);
});

test.each([
  ["a lower layer uses a higher one", "core/x.ts", 'import { price } from "features/market";', "below"],
  [
    "a lower layer uses a higher one lazily",
    "platform/x.ts",
    'const x = () => import("core/records");',
    "below",
  ],
  [
    "a feature bypasses another's index.ts",
    "features/chat/x.ts",
    'import { price } from "features/market/price";',
    "index.ts",
  ],
  [
    "a feature imports another's type, in several lines",
    "features/chat/x.ts",
    'import type {\n  price,\n} from "../market/price";',
    "index.ts",
  ],
  ["the server runs code of the app", "server/x.ts", 'import { share } from "platform/share";', "only types"],
  ["the app runs code of the server", "core/x.ts", 'import { x } from "server/market";', "isn't part"],
  [
    "an index imports a screen indirectly",
    "features/market/price.ts",
    'export { size } from "./MarketScreen";',
    "index.ts -> features/market/price.ts -> features/market/MarketScreen.tsx",
  ],
  [
    "no route leads to a screen",
    "features/market/OrdersScreen.tsx",
    "",
    "Nothing imports features/market/OrdersScreen",
  ],
  ["a .web.tsx file belongs to a .ts file", "platform/share.web.tsx", "", "never used"],
  [
    "files import each other",
    "platform/share.web.ts",
    'import "./x";\n',
    "share.web.ts -> platform/x.ts -> platform/share.web.ts",
  ],
])("%s", (_, file, code, fault) => {
  // Gives the share files a partner: "./share" resolves to share.ts and share.web.ts alike, so a
  // share.web.ts that imports "./x" closes a cycle.
  const other: Record<string, string> = file.includes("share")
    ? { "platform/x.ts": 'import { share } from "./share";' }
    : {};
  // Looks for a part of the joined messages, because one change can cause several faults:
  // core/x.ts, for instance, is also reported as a file that nothing imports.
  expect(check({ ...other, [file]: code }).join("\n")).toContain(fault);
});
