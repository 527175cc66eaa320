/*
 * Stores media as blobs in the browser and plays them through object URLs. `keep` reads the
 * response piece by piece to report progress, and stores the joined blob once its beginning has
 * passed `refusePage`. `find` creates one URL per name and reuses it until `remove` revokes it.
 */
import { openFolder } from "./browserFiles";
import type { MediaFiles } from "./mediaFiles.types";
import { beginning, DownloadRefused, lastPart, mediaFolder, refusePage } from "./mediaFolder";

const files = openFolder<Blob>(mediaFolder);

/** Object URLs, kept until the page is closed, as players may still use them. */
const addresses = new Map<string, string>();

export const mediaFiles: MediaFiles = {
  async keep(address, name, onProgress) {
    const response = await fetch(address);
    if (!response.ok || !response.body) throw new DownloadRefused(response.status);
    // A missing header gives 0, and then no progress is reported.
    const length = Number(response.headers.get("content-length"));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let size = 0;
    const reader = response.body.getReader();
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      parts.push(next.value);
      size += next.value.length;
      // For a compressed response the header counts fewer bytes than are read here: 3000 of 1000
      // is reported as 1.
      if (length > 0) onProgress?.(Math.min(size / length, 1));
    }
    const file = new Blob(parts, { type: response.headers.get("content-type") ?? "" });
    refusePage(new Uint8Array(await file.slice(0, beginning).arrayBuffer()));
    await files.put(name, file);
    return { path: `/${mediaFolder}/${name}`, size };
  },

  async find(path) {
    const name = lastPart(path);
    const known = addresses.get(name);
    if (known) return known;
    const file = await files.get(name);
    if (!file) return undefined;
    const address = URL.createObjectURL(file);
    // Remembered so that repeated calls don't create further URLs, each of which would hold on to
    // the blob.
    addresses.set(name, address);
    return address;
  },

  async remove(path) {
    const name = lastPart(path);
    await files.delete(name);
    URL.revokeObjectURL(addresses.get(name) ?? "");
    addresses.delete(name);
  },
};
