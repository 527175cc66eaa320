/*
 * Patches a file in place through one open handle, so the returned URI is the one passed in.
 */
import type { ChangeFile } from "./changeFile.types";

export const changeFile: ChangeFile = async (uri, find) => {
  const { File } = await import("expo-file-system");
  const file = new File(uri).open();
  try {
    const read = async (at: number, length: number) => {
      // Reads and writes share this offset, so each sets it first.
      file.offset = at;
      return file.readBytes(length);
    };
    for (const { at, bytes } of await find(read, file.size ?? 0)) {
      file.offset = at;
      file.writeBytes(bytes);
    }
  } finally {
    file.close();
  }
  return uri;
};
