/** A store that answers at once. */
export interface FastStorage {
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: string | boolean): void;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
}

/** Fails where the device has no such store, or can't open it now. */
export type OpenFastStorage = (id: string) => FastStorage;
