/*
 * Builds a patched copy of a blob, because blobs can't be changed.
 */
import type { ChangeFile } from "./changeFile.types";

export const changeFile: ChangeFile = async (uri, find) => {
  const file = await (await fetch(uri)).blob();
  const read = async (at: number, length: number) =>
    new Uint8Array(await file.slice(at, at + length).arrayBuffer());
  const patches = await find(read, file.size);
  if (patches.length === 0) return uri;

  const parts: BlobPart[] = [];
  let end = 0;
  // Copies the gap before each patch, then the patch. This relies on patches that don't overlap.
  for (const { at, bytes } of patches.sort((one, other) => one.at - other.at)) {
    parts.push(file.slice(end, at), new Uint8Array(bytes));
    end = at + bytes.length;
  }
  // From here on, only the returned URI works.
  URL.revokeObjectURL(uri);
  return URL.createObjectURL(new Blob([...parts, file.slice(end)], { type: file.type }));
};
