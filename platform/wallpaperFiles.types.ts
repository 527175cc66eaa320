import type { PickedFile } from "./files.types";

/** Photos that the person has put behind the app's screens. The picked ones themselves go with the page, or with time. */
export interface WallpaperFiles {
  /**
   * Gives the address of a copy that lasts. The owner's earlier copies that their stored settings don't name any more are
   * given up.
   */
  keep: (photo: PickedFile, owner: number, settings: string) => Promise<string>;
  /** Where a copy lies now: an update of the app may have moved it. Other addresses stay as they are. */
  find: (address: string) => string;
}
