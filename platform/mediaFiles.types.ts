import type { OnProgress } from "./files.types";

/**
 * Audio and video files stored for offline use. An app update may change the path of their folder, so only the last
 * part of a path is used.
 */
export interface MediaFiles {
  /** Downloads a file and stores it under this name. After an error nothing is left behind. */
  keep: (address: string, name: string, onProgress?: OnProgress) => Promise<KeptFile>;
  /** Current URI of a stored file; undefined if it doesn't exist. */
  find: (path: string) => Promise<string | undefined>;
  /** Does nothing if the file doesn't exist. */
  remove: (path: string) => Promise<void>;
}

interface KeptFile {
  path: string;
  /** In bytes. */
  size: number;
}
