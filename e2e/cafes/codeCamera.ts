import { mkdir, writeFile } from "node:fs/promises";
import path from "node:path";
import sharp from "sharp";
import { renderSVG } from "uqr";
import { browserOptions } from "../../scripts/chromium";

/** A browser whose camera sees a QR code: `test.use({ launchOptions })`. Every test file needs its own. */
export function codeCamera(name: string) {
  const film = path.resolve(`test-results/films/${name}.mjpeg`);
  return {
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      args: [...browserOptions, `--use-file-for-fake-video-capture=${film}`],
    },
    /** Sets what the camera sees from its next start on. */
    async hold(text: string) {
      const code = await sharp(Buffer.from(renderSVG(text, { border: 4 })))
        .resize(480)
        .extend({ left: 80, right: 80, background: "#806040" })
        .jpeg()
        .toBuffer();
      await mkdir(path.dirname(film), { recursive: true });
      await writeFile(film, Buffer.concat(Array(10).fill(code)));
    },
  };
}
