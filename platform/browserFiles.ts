const store = "files";

/** File storage in IndexedDB, with one database per folder. */
export function openFolder<File>(folder: string) {
  async function withFiles<Result>(
    mode: IDBTransactionMode,
    work: (files: IDBObjectStore) => IDBRequest<Result>,
  ): Promise<Result> {
    const database = await open(folder);
    try {
      const transaction = database.transaction(store, mode);
      const result = await answer(work(transaction.objectStore(store)));
      // A full disk is only reported when the transaction completes.
      if (mode === "readwrite")
        await new Promise<void>((resolve, reject) => {
          transaction.oncomplete = () => resolve();
          transaction.onabort = () => reject(transaction.error);
        });
      return result;
    } finally {
      database.close();
    }
  }

  return {
    put: (name: string, file: File) => withFiles("readwrite", (files) => files.put(file, name)),
    get: (name: string): Promise<File | undefined> => withFiles("readonly", (files) => files.get(name)),
    delete: (name: string) => withFiles("readwrite", (files) => files.delete(name)),
  };
}

export const removeFolder = async (folder: string) => void (await answer(indexedDB.deleteDatabase(folder)));

function open(folder: string): Promise<IDBDatabase> {
  const request = indexedDB.open(folder, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(store);
  return answer(request);
}

function answer<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
