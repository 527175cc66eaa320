import { banners } from "./banners";
import { logoPictures } from "./logo";
import { papers } from "./papers";
import { personaPictures } from "./personas";
import { render } from "./render";
import { rolePictures } from "./roles";
import { wallpapers } from "./wallpapers";

const pictures = [...logoPictures, ...wallpapers, ...banners, ...papers, ...rolePictures, ...personaPictures];

/** Draws all pictures into assets/, or only those whose file name contains the given word. */
async function draw(word = "") {
  for (const picture of pictures.filter(({ file }) => file.includes(word))) {
    const bytes = await render(picture);
    console.log(`${picture.file}  ${Math.ceil(bytes / 1024)} KB`);
  }
}

void draw(process.argv[2]);
