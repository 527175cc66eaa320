import type { OnProgress } from "./files.types";

/**
 * Sounds and videos that this device keeps, in a folder of their own. Their paths may change with an update of the app, so
 * a file is found by the last part of its path.
 */
export interface MediaFiles {
  /** Downloads a file and keeps it under the given name. After a failure nothing stays behind. */
  keep: (address: string, name: string, onProgress?: OnProgress) => Promise<KeptFile>;
  /** The address at which a kept file can be played now; none when it isn't there any more. */
  find: (path: string) => Promise<string | undefined>;
  /** It is no fault when the file has gone already. */
  remove: (path: string) => Promise<void>;
  /** Deletes all other files. */
  keepOnly: (paths: string[]) => Promise<void>;
}

interface KeptFile {
  path: string;
  /** In bytes. */
  size: number;
}
