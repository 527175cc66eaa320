import type { MediaFiles } from "./mediaFiles.types";
import { DownloadRefused, lastPart, mediaFolder } from "./mediaFolder";

const store = "files";

/** A browser keeps files in its database. */
function open(): Promise<IDBDatabase> {
  const request = indexedDB.open(mediaFolder, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(store);
  return answer(request);
}

function answer<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

async function withFiles<Result>(
  mode: IDBTransactionMode,
  work: (files: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const database = await open();
  try {
    const transaction = database.transaction(store, mode);
    const result = await answer(work(transaction.objectStore(store)));
    // A full disk is noticed only when all is written.
    if (mode === "readwrite")
      await new Promise<void>((resolve, reject) => {
        transaction.oncomplete = () => resolve();
        transaction.onabort = () => reject(transaction.error);
      });
    return result;
  } finally {
    database.close();
  }
}

/** The addresses given for files, until the page is closed: players may still read from them. */
const addresses = new Map<string, string>();

export const mediaFiles: MediaFiles = {
  async keep(address, name, onProgress) {
    const response = await fetch(address);
    if (!response.ok || !response.body) throw new DownloadRefused(response.status);
    const length = Number(response.headers.get("content-length"));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let size = 0;
    const reader = response.body.getReader();
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      parts.push(next.value);
      size += next.value.length;
      if (length > 0) onProgress?.(Math.min(size / length, 1));
    }
    const file = new Blob(parts, { type: response.headers.get("content-type") ?? "" });
    await withFiles("readwrite", (files) => files.put(file, name));
    return { path: `/${mediaFolder}/${name}`, size };
  },

  async find(path) {
    const name = lastPart(path);
    const known = addresses.get(name);
    if (known) return known;
    const file: Blob | undefined = await withFiles("readonly", (files) => files.get(name));
    if (!file) return undefined;
    const address = URL.createObjectURL(file);
    addresses.set(name, address);
    return address;
  },

  async remove(path) {
    const name = lastPart(path);
    await withFiles("readwrite", (files) => files.delete(name));
    URL.revokeObjectURL(addresses.get(name) ?? "");
    addresses.delete(name);
  },
};
