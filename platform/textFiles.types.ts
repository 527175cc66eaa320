/** Long texts that this device keeps, each folder with its own names. */
export interface TextFolder {
  /** Takes the place of an older text of that name. */
  write: (name: string, text: string) => Promise<void>;
  read: (name: string) => Promise<string | undefined>;
  /** It is no fault when the text has gone already. */
  remove: (name: string) => Promise<void>;
}
