import { openFolder } from "./browserFiles";
import type { TextFolder } from "./textFiles.types";

export function textFiles(folder: string): TextFolder {
  const files = openFolder<string>(folder);
  return {
    write: async (name, text) => void (await files.put(name, text)),
    read: files.get,
    remove: files.delete,
  };
}
