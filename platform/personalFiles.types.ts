/** Files that this device keeps for somebody, each under a name. */
export interface PersonalFiles {
  /** Keeps a copy of the file at an address. */
  keep: (name: string, uri: string) => Promise<void>;
  /** The address at which it can be read now; none when it isn't there. */
  find: (name: string) => Promise<string | undefined>;
  /** It is no fault when the file has gone already. */
  remove: (name: string) => Promise<void>;
  removeAll: () => Promise<void>;
}
