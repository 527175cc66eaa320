/*
 * Finds a Chromium that can be launched, and installs one if there is none. findChromium tries the
 * environment variable, then known places, then an installation. The installers' results aren't
 * trusted on their own: the same search runs again afterwards, and only a file that exists counts.
 */
import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import path from "node:path";
import { chromium } from "playwright-core";
import { runTool, UserError } from "./tools";

// The headless shell comes first, because it takes half the time and memory.
const names = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
];
const onMac = ["/Applications/Google Chrome.app/Contents/MacOS/Google Chrome"];

/** Returns the browser for journeys and pictures: CHROMIUM if set, else an installed one, else a new installation. */
export async function findChromium(): Promise<string> {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  return findInstalled() ?? (await installChromium());
}

function findInstalled(): string | undefined {
  const folders: string[] = (process.env.PATH ?? "").split(path.delimiter);
  // Goes through PATH folder by folder, so the order of names decides within one folder, and an
  // earlier folder beats a later one.
  const own = folders.flatMap((folder) => names.map((name) => path.join(folder, name)));
  // The last candidate is where Playwright puts its own download, which is how the search finds it
  // after an installation.
  return [...own, ...onMac, chromium.executablePath()].find((file) => existsSync(file));
}

async function installChromium(): Promise<string> {
  console.log("Installing Chromium for the journeys. This happens once.");
  // getuid doesn't exist on Windows, hence the optional call. User 0 is root, which apt-get needs
  // to install packages.
  const canUseApt = process.getuid?.() === 0 && existsSync("/usr/bin/apt-get");
  const reason = canUseApt ? installWithApt() : (await runTool("playwright", ["install", "chromium"])).output;
  const installed = findInstalled();
  if (installed) return installed;
  throw new UserError(
    `Failed to install Chromium. Install it yourself or set its path: CHROMIUM=/path/to/chromium npm test\n\n${reason}`,
  );
}

/**
 * Returns the error as text instead of throwing, so that the caller can search again and put the
 * reason into its own message.
 */
function installWithApt(): string {
  const apt = (...options: string[]) =>
    execFileSync("apt-get", options, {
      env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
      stdio: ["ignore", "ignore", "pipe"],
      encoding: "utf8",
    });
  try {
    apt("update", "-q");
    apt("install", "-qy", "--no-install-recommends", "chromium-headless-shell", "fonts-noto-color-emoji");
    return "";
  } catch (error) {
    return String(error);
  }
}

/** Simulated camera and microphone for calls and recordings. */
export const browserOptions = [
  "--use-fake-device-for-media-stream",
  "--use-fake-ui-for-media-stream",
  "--autoplay-policy=no-user-gesture-required",
];
