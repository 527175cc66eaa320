import { Resvg } from "@resvg/resvg-js";
import sharp from "sharp";

export type Picture = {
  file: string;
  drawing: string;
  width: number;
  /**
   * Keeps full colour depth. By default PNGs are reduced to 256 colours, which would be visible in soft gradients.
   */
  allColors?: boolean;
};

export async function render({ file, drawing, width, allColors }: Picture): Promise<Buffer> {
  const pixels = new Resvg(drawing, {
    fitTo: { mode: "width", value: width },
    font: { loadSystemFonts: false },
  });
  const image = sharp(pixels.render().asPng());
  // App stores reject icons with an alpha channel.
  if ((await image.stats()).isOpaque) image.removeAlpha();
  if (file.endsWith(".jpg")) image.jpeg({ quality: 90, mozjpeg: true });
  else if (allColors) image.png({ compressionLevel: 9 });
  else image.png({ palette: true, quality: 95, effort: 10 });
  return image.toBuffer();
}
