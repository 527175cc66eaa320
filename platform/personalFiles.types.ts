/** Files stored on the device for a user, each with a name. */
export interface PersonalFiles {
  /** Stores a copy of the file. */
  keep: (name: string, uri: string) => Promise<void>;
  /** Current URI of the file; undefined if it doesn't exist. */
  find: (name: string) => Promise<string | undefined>;
  /** Does nothing if the file doesn't exist. */
  remove: (name: string) => Promise<void>;
  removeAll: () => Promise<void>;
}
