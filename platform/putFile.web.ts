/*
 * Reads the file behind a URI into a blob, then sends it with a PUT request that reports progress
 * and can be cancelled.
 */
import type { PutFile } from "./files.types";

export const putFile: PutFile = async (uri, address, { headers, onProgress, signal }) => {
  const content = await (await fetch(uri)).blob();
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest(); // fetch reports no progress
    request.open("PUT", address);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(total ? loaded / total : 0);
    // Also runs for statuses such as 404 or 500, so callers must check the result.
    request.onload = () => resolve(request.status);
    request.onerror = () => reject(new Error("Network Error"));
    request.onabort = () => reject(new Error("canceled"));
    signal?.addEventListener("abort", () => request.abort());
    if (signal?.aborted) request.abort();
    else request.send(content);
  });
};
