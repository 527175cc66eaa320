/** Stores long texts in files. Names are unique within a folder. */
export interface TextFolder {
  /** Replaces an existing text. */
  write: (name: string, text: string) => Promise<void>;
  read: (name: string) => Promise<string | undefined>;
  /** Does nothing if the text doesn't exist. */
  remove: (name: string) => Promise<void>;
}
