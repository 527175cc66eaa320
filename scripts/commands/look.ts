/*
 * Takes pictures of one screen, chosen on the command line. readOptions turns the words into a
 * route, its parameters and the settings for the pictures, and looks into the routes' source code
 * to decide which values stay text. run then starts a server and a browser on a draft build, so a
 * broken screen elsewhere doesn't prevent the picture, and closes both at the end.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import { chromium } from "playwright-core";
import { startServer } from "../../server/index";
import { buildForBrowser } from "../browserBuild";
import { browserOptions, findChromium } from "../chromium";
import { type PictureOptions, takePictures } from "../pictures";
import { takeReadmePicture } from "../readmePicture";

const help = `npm run look -- ROUTE param=value ...   takes pictures of a screen into look/

  only=small,dark,ru   limits the variants: small, large; light, dark; ru, en, hi
  as=arjun             signed in as another demo user (default: vera), or as=nobody
  as=vera:yogi         with a role, which changes the colours: in_goodness, yogi or devotee
  press=market.filters presses the control with this label or i18n key before the picture; repeatable
  height=2000          shows more of a long screen

  npm run look -- Chat userId=2 only=small,ru

npm run look -- README   renews the picture at the top of the README`;

export async function run(args: string[]) {
  const options = readOptions(args);
  if (!options.route) return console.log(help);
  const webRoot = await buildForBrowser("draft");
  const server = await startServer({ webRoot, testControls: true });
  const browser = await chromium.launch({ executablePath: await findChromium(), args: browserOptions });
  try {
    if (options.route === "README") await takeReadmePicture(browser, server);
    else await takePictures(browser, server, options);
  } finally {
    await browser.close();
    await server.close();
  }
}

export function readOptions(args: string[]): PictureOptions {
  const options = args.map((word) => {
    const [name = "", ...value] = word.split("=");
    // Joins the rest again, so a value may contain the sign itself: "press=a=b" gives "press" and
    // "a=b".
    return [name, value.join("=")] as const;
  });
  const own = ["only", "as", "press", "height"];
  // The last one wins if an option is repeated. Only press collects all its values, in the given
  // order.
  const find = (name: string) => options.findLast(([option]) => option === name)?.[1];
  const isRoute = (word?: string): word is string => !!word && !word.includes("=");
  // Skips the first word, which is the route, and leaves the route's own parameters.
  const given = options.slice(1).filter(([name]) => !own.includes(name));
  // Without a route in first place this is empty, which makes run print the help.
  const route = isRoute(args[0]) ? args[0] : "";
  // A missing height becomes NaN and then undefined, and so does 0.
  return {
    route,
    params: Object.fromEntries(
      given.map(([name, value]) => [name, isText(route, name) ? value : readValue(value)]),
    ),
    only: find("only")?.split(",") ?? [],
    person: find("as") ?? "vera",
    presses: options.filter(([name]) => name === "press").map(([, name]) => name),
    height: Number(find("height")) || undefined,
  };
}

/** Whether the route declares the parameter as a string. Some, such as verses, can look like numbers. */
function isText(route: string, param: string): boolean {
  const files = readdirSync("features").map((feature) => path.join("features", feature, "routes.ts"));
  const declarations = files.filter((file) => existsSync(file)).map((file) => readFileSync(file, "utf8"));
  // Expects the declaration on a line of its own, indented by exactly two spaces, such as "
  // Reader: ". Other formatting would make the route unknown, and its values would then be read as
  // JSON.
  const own = declarations.find((text) => new RegExp(`^  ${route}: `, "m").test(text));
  return new RegExp(`\\b${param}\\??: string\\b`).test(own ?? "");
}

/**
 * "2" becomes a number and "true" a boolean, while "bg" isn't valid JSON and stays text.
 */
function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
