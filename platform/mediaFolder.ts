/** The server had no file to give, but an answer with this status. */
export class DownloadRefused extends Error {
  constructor(readonly status: number) {
    super(`Download refused with status ${status}`);
  }
}

/** So many bytes tell whether a file is one to hear or to watch. */
export const beginning = 64;

/**
 * Some hosts answer with a page where a file has gone, and so does the sign-in of a hotel's network. Kept as a lecture, it
 * would take the real one's place.
 */
export function refusePage(bytes: Uint8Array): void {
  if (/^(ï»¿)?\s*[<{]/.test(String.fromCharCode(...bytes)))
    throw new Error("A page came in place of the file");
}

export const mediaFolder = "offline_media";

export const lastPart = (path: string): string => path.split("/").at(-1) ?? "";
