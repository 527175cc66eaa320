/*
 * Keeps a user's files as blobs in a browser store of their own, for example `personal_7` for user
 * 7.
 */
import { openFolder, removeFolder } from "./browserFiles";
import type { PersonalFiles } from "./personalFiles.types";

export function personalFiles(userId: number): PersonalFiles {
  const folder = `personal_${userId}`;
  const files = openFolder<Blob>(folder);
  return {
    keep: async (name, uri) => void (await files.put(name, await (await fetch(uri)).blob())),
    async find(name) {
      const file = await files.get(name);
      // Each call creates another object URL, which holds the blob until it is revoked or the page
      // ends.
      return file && URL.createObjectURL(file);
    },
    remove: files.delete,
    removeAll: () => removeFolder(folder),
  };
}
