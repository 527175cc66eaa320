/*
 * Writes the app's pictures and sounds into the assets folder. Both kinds become entries with a
 * file name and a make function, so one loop handles them alike. Nothing is rendered before its
 * turn, and files that don't match the word cost no time.
 */
import { mkdir, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { arenas } from "./arenas";
import { banners } from "./banners";
import { covers } from "./covers";
import { kitchen } from "./kitchen";
import { logoPictures } from "./logo";
import { papers } from "./papers";
import { personaPictures } from "./personas";
import { render } from "./render";
import { rolePictures } from "./roles";
import { encode, sounds } from "./sounds";
import { wallpapers } from "./wallpapers";

const pictures = [
  ...logoPictures,
  ...wallpapers,
  ...banners,
  ...arenas,
  ...covers,
  kitchen,
  ...papers,
  ...rolePictures,
  ...personaPictures,
];

const assets = [
  ...pictures.map((picture) => ({ file: picture.file, make: () => render(picture) })),
  ...sounds.map((sound) => ({ file: sound.file, make: () => encode(sound) })),
];

/** Regenerates all pictures and sounds, or those whose file name contains the given word. */
async function draw(word = "") {
  for (const { file, make } of assets.filter((asset) => asset.file.includes(word))) {
    const bytes = await make();
    const path = join(__dirname, "../../assets", file);
    await mkdir(dirname(path), { recursive: true });
    await writeFile(path, bytes);
    console.log(`${file}  ${Math.ceil(bytes.length / 1024)} KB`);
  }
}

// The word is the first argument of the command: covers/ selects the book covers, for example.
void draw(process.argv[2]);
