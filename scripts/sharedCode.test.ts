/*
 * Writes a tiny web build into a temporary folder, lets sendSharedCodeLater split its shared
 * script, and reads the page and the new scripts back. The modules are only numbers, so the test
 * can compare which ones ended up in which part.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { sendSharedCodeLater } from "./sharedCode";

test("the portal only waits for the shared code that it needs", () => {
  const build = mkdtempSync(path.join(tmpdir(), "build-"));
  const folder = path.join(build, "_expo/static/js/web");
  // Imitates the bundler's calls. The body contains the module's number as a string, by which the
  // test finds it again below.
  const define = (id: number, needs: unknown) => `__d(function(){"${id}"},${id},${JSON.stringify(needs)});`;
  // The portal's scripts need 20 and 22, and 20 brings 21 along, which needs 20 in turn. Only the
  // chat and the map need 23, so it can wait.
  const files = {
    "index-1.js": `${define(0, [1])}\n__r(0);`,
    "PortalMainScreen-1.js": define(10, [20, 1]),
    "MemberProviders-1.js": define(11, [22]),
    "ChatScreen-1.js": define(12, [20, 23]),
    "MapScreen-1.js": define(13, [23]),
    // 20 needs 21 immediately, and the chat only when it is opened
    "__common-1.js": [
      define(20, { 0: 21, 1: 12, paths: { 12: "/ChatScreen-1.js" } }),
      ...[21, 22, 23].map((id) => define(id, id === 21 ? [20] : [])),
    ].join("\n"),
  };
  mkdirSync(folder, { recursive: true });
  for (const [name, code] of Object.entries(files)) writeFileSync(path.join(folder, name), code);
  const page = path.join(build, "index.html");
  writeFileSync(page, '<script src="/_expo/static/js/web/__common-1.js" defer></script><p>');

  sendSharedCodeLater(build);
  // Follows each meta tag to its script, which also proves that the script exists at that address.
  const places = [...readFileSync(page, "utf8").matchAll(/<meta name="(\S+)" content="(\S+)" \/>/g)];
  const sent = places.map(([, name, file = ""]) => {
    const code = readFileSync(path.join(build, file), "utf8");
    return [name, [...code.matchAll(/"(\d+)"\}/g)].map(([, id]) => id)];
  });
  expect(sent).toEqual([
    ["home-code", ["20", "21", "22"]],
    ["shared-code", ["23"]],
  ]);
  // The new part for the portal must be preloaded along with the portal's own script.
  const early = /for \(const href of (.*)\)/.exec(readFileSync(page, "utf8"))?.[1] ?? "";
  expect(early).toMatch(/PortalMainScreen-1.*home-code-/);
  expect(readdirSync(folder)).not.toContain("__common-1.js");
  rmSync(build, { recursive: true });
});
