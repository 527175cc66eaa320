/** The server responded with this HTTP status instead of a file. */
export class DownloadRefused extends Error {
  constructor(readonly status: number) {
    super(`Download refused with status ${status}`);
  }
}

/** Number of bytes needed to recognize an HTML page. */
export const beginning = 64;

/**
 * Throws if the file is an HTML page or JSON. Some hosts respond with a page for a deleted file, and so do captive
 * portals.
 */
export function refusePage(bytes: Uint8Array): void {
  if (/^(ï»¿)?\s*[<{]/.test(String.fromCharCode(...bytes)))
    throw new Error("Received a page instead of the file");
}

export const mediaFolder = "offline_media";

export const lastPart = (path: string): string => path.split("/").at(-1) ?? "";
