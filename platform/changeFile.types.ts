/** Bytes that overwrite the same number of bytes in a file. */
export interface Patch {
  at: number;
  bytes: Uint8Array;
}

export type ReadBytes = (at: number, length: number) => Promise<Uint8Array>;

/** Patches a file of the app without loading it into memory. Returns its URI, which may be a new one. */
export type ChangeFile = (
  uri: string,
  find: (read: ReadBytes, size: number) => Promise<Patch[]>,
) => Promise<string>;
