/*
 * Takes a picture of each screen in `views` from the running app, joins them side by side and
 * writes the result to README.webp. takePicture does the sign-in and the opening; joinScreens then
 * draws everything on a canvas inside a blank page. The pictures travel to that page and back as
 * base64 text, because evaluate can't pass buffers.
 */
import { writeFileSync } from "node:fs";
import type { Browser } from "playwright-core";
import type { RunningServer } from "../server/index";
import { takePicture, type View } from "./pictures";

const file = "README.webp";
const viewport = { width: 390, height: 720 };

/** Screens that show the app best. */
const views: Partial<View>[] = [
  { route: "Portal" },
  { route: "Chat", params: { userId: 2 } },
  { route: "Reader", params: { bookCode: "bg", chapter: 2, verse: "13" } },
  { route: "DhamaHome" },
];

/** Takes the picture at the top of the README: four screens side by side. */
export async function takeReadmePicture(browser: Browser, server: RunningServer): Promise<void> {
  const device = { viewport, deviceScaleFactor: 1, colorScheme: "light", locale: "en" } as const;
  // Views only state what differs from these, because their own values are spread last.
  const defaults = { route: "", params: {}, person: "vera", presses: [] };
  const screens = await Promise.all(
    views.map((view) => takePicture(browser, server, { ...defaults, ...view }, device)),
  );
  const page = await browser.newPage();
  const picture = await page.evaluate(
    joinScreens,
    screens.map((screen) => screen.toString("base64")),
  );
  writeFileSync(file, Buffer.from(picture, "base64"));
  console.log(file);
}

/** Runs in the browser, which can encode WebP. */
async function joinScreens(screens: string[]): Promise<string> {
  // Stays inside the function, because only the function's own code is sent to the browser,
  // without the variables of this module.
  const gap = 32;
  const images = await Promise.all(
    screens.map(async (screen) => {
      const image = new Image();
      image.src = `data:image/png;base64,${screen}`;
      // Until an image is decoded, its size may be 0 and there may be nothing to draw.
      await image.decode();
      return image;
    }),
  );
  // All pictures share one viewport, so the first one's size holds for all.
  const [{ width, height } = new Image()] = images;
  const canvas = document.createElement("canvas");
  // Gaps are only between pictures: four of 390 give 4 * 422 - 32 = 1656.
  canvas.width = images.length * (width + gap) - gap;
  canvas.height = height;
  const pen = canvas.getContext("2d");
  images.forEach((image, index) => {
    // Clips add up, so without save and restore the second picture would be cut off by the first
    // one's frame.
    pen?.save();
    pen?.beginPath();
    pen?.roundRect(index * (width + gap), 0, width, height, 36);
    pen?.clip();
    pen?.drawImage(image, index * (width + gap), 0);
    pen?.restore();
  });
  return canvas.toDataURL("image/webp", 0.85).split(",")[1] ?? "";
}
