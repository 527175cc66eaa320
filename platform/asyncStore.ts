import AsyncStorage from "@react-native-async-storage/async-storage";
import type { AsyncStore } from "./asyncStore.types";
import { noteFullStorage } from "./fullStorage";

async function write(writing: Promise<void>, keys: string[]): Promise<void> {
  try {
    await writing;
  } catch (error) {
    keys.forEach(noteFullStorage);
    throw error;
  }
}

export const asyncStore: AsyncStore = {
  ...AsyncStorage,
  setItem: (key, value) => write(AsyncStorage.setItem(key, value), [key]),
  multiSet: (pairs) =>
    write(
      AsyncStorage.multiSet(pairs),
      pairs.map(([key]) => key),
    ),
};

/** False if the fast store is a separate one. Then each is a backup of the other. */
export const isSameStore = false;
