import { Resvg } from "@resvg/resvg-js";
import sharp from "sharp";

export type Picture = {
  file: string;
  drawing: string;
  width: number;
  /** A PNG has 256 colours at most, unless its soft gradients would show it. */
  allColors?: boolean;
};

export async function render({ file, drawing, width, allColors }: Picture): Promise<Buffer> {
  const pixels = new Resvg(drawing, {
    fitTo: { mode: "width", value: width },
    font: { loadSystemFonts: false },
  });
  const image = sharp(pixels.render().asPng());
  // The stores refuse an icon that could be see-through.
  if ((await image.stats()).isOpaque) image.removeAlpha();
  if (file.endsWith(".jpg")) image.jpeg({ quality: 90, mozjpeg: true });
  else if (allColors) image.png({ compressionLevel: 9 });
  else image.png({ palette: true, quality: 95, effort: 10 });
  return image.toBuffer();
}
