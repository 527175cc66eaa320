/** Bytes that take the place of as many others in a file. */
export interface Patch {
  at: number;
  bytes: Uint8Array;
}

export type ReadBytes = (at: number, length: number) => Promise<Uint8Array>;

/** Changes some bytes of a file that belongs to the app, however large it is. Gives its address, which can be a new one. */
export type ChangeFile = (
  uri: string,
  find: (read: ReadBytes, size: number) => Promise<Patch[]>,
) => Promise<string>;
