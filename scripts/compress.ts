import { readdirSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import path from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

/**
 * Adds compressed copies of the files, for the server to send directly. `isHurried` takes a tenth of the time for
 * files that are a tenth larger.
 */
export async function compressFolder(folder: string, isHurried = false): Promise<void> {
  const params = { [constants.BROTLI_PARAM_QUALITY]: isHurried ? 9 : 11 };
  const packers = {
    br: (content: Buffer) => promisify(brotliCompress)(content, { params }),
    gz: (content: Buffer) => promisify(gzip)(content, { level: 9 }),
  };
  const files = readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((name) => /\.(js|json|ttf|svg)$/.test(name))
    .map((name) => path.join(folder, name));
  await Promise.all(
    files.map(async (file) => {
      const content = await readFile(file);
      for (const [ending, pack] of Object.entries(packers))
        await writeFile(`${file}.${ending}`, await pack(content));
    }),
  );
}
