/** Synchronous key-value store. */
export interface FastStorage {
  getString(key: string): string | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: string | boolean): void;
  remove(key: string): void;
  contains(key: string): boolean;
  getAllKeys(): string[];
}

/** Throws if the storage doesn't exist, or can't be opened at the moment. */
export type OpenFastStorage = (id: string) => FastStorage;
