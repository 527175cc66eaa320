/*
 * Uploads a local file with a PUT request and resolves with the response's HTTP status.
 */
import type { PutFile } from "./files.types";

export const putFile: PutFile = async (uri, address, { headers, onProgress, signal }) => {
  const { File } = await import("expo-file-system");
  const { status } = await new File(uri).upload(address, {
    httpMethod: "PUT",
    headers,
    signal,
    // A fraction from 0 to 1; stays 0 without a total.
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(totalBytes ? bytesSent / totalBytes : 0),
  });
  return status;
};
