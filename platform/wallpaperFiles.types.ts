import type { PickedFile } from "./files.types";

/** Permanent copies of photos used as backgrounds, as picked files are only temporary. */
export interface WallpaperFiles {
  /**
   * Copies a photo and returns its permanent URI. Deletes earlier copies of this user that aren't used in `settings`,
   * their stored settings.
   */
  keep: (photo: PickedFile, owner: number, settings: string) => Promise<string>;
  /** Current URI of a copy, which an app update may have moved. Other URIs are returned unchanged. */
  find: (address: string) => string;
}
