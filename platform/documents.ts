/*
 * Picks one document with the system's picker, whose promise is passed through `systemSheet`.
 */
import type { PickDocument } from "./files.types";
import { systemSheet } from "./systemSheet";

export const pickDocument: PickDocument = async (types) => {
  const { getDocumentAsync } = await import("expo-document-picker");
  const { assets } = await systemSheet.follow(getDocumentAsync({ type: types }));
  // Without assets, as after cancelling, the result is undefined.
  const file = assets?.[0];
  if (!file) return undefined;
  return {
    uri: file.uri,
    name: file.name,
    type: file.mimeType ?? "application/octet-stream",
    size: file.size ?? 0,
  };
};
