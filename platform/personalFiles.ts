/*
 * Keeps files for one user in the app's document directory, under `personal/<userId>`. Every
 * operation works out that folder anew, and the native package is loaded when an operation runs.
 */
import type { PersonalFiles } from "./personalFiles.types";

export function personalFiles(userId: number): PersonalFiles {
  async function openFolder() {
    const { Directory, Paths } = await import("expo-file-system");
    return new Directory(Paths.document, "personal", String(userId));
  }
  async function place(name: string) {
    const { File } = await import("expo-file-system");
    const folder = await openFolder();
    // Tolerates an existing folder and creates missing parents, so looking up a file also creates
    // the folder.
    folder.create({ idempotent: true, intermediates: true });
    return new File(folder, name);
  }
  return {
    async keep(name, uri) {
      const { File } = await import("expo-file-system");
      await new File(uri).copy(await place(name));
    },
    async find(name) {
      const file = await place(name);
      return file.exists ? file.uri : undefined;
    },
    async remove(name) {
      const file = await place(name);
      if (file.exists) file.delete();
    },
    async removeAll() {
      // Avoids `place`, which would create the folder just to delete it.
      const folder = await openFolder();
      if (folder.exists) folder.delete();
    },
  };
}
