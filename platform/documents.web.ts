/*
 * Picks one document with a file input.
 */
import { chooseFiles } from "./chooseFiles";
import type { PickDocument } from "./files.types";

export const pickDocument: PickDocument = async (types) => {
  const [file] = await chooseFiles({ accept: types.join(",") });
  if (!file) return undefined;
  const { name, size, type } = file;
  // The object URL keeps the file readable until it is revoked.
  return { uri: URL.createObjectURL(file), name, size, type: type || "application/octet-stream" };
};
