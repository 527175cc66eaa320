import type { TextFolder } from "./textFiles.types";

export function textFiles(folder: string): TextFolder {
  async function place(name: string) {
    const { Directory, File, Paths } = await import("expo-file-system");
    const directory = new Directory(Paths.document, folder);
    directory.create({ idempotent: true, intermediates: true });
    return new File(directory, name);
  }
  return {
    async write(name, text) {
      (await place(name)).write(text);
    },
    async read(name) {
      const file = await place(name);
      return file.exists ? file.text() : undefined;
    },
    async remove(name) {
      const file = await place(name);
      if (file.exists) file.delete();
    },
  };
}
