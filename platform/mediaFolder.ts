/** The server had no file to give, but an answer with this status. */
export class DownloadRefused extends Error {
  constructor(readonly status: number) {
    super(`Download refused with status ${status}`);
  }
}

export const mediaFolder = "offline_media";

export const lastPart = (path: string): string => path.split("/").at(-1) ?? "";
