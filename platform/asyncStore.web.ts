import type { AsyncStore } from "./asyncStore.types";
import { localTexts } from "./localTexts";

const texts = localTexts("selvara:");

/** In browsers the fast store uses the same storage, so a second copy would be useless. */
export const isSameStore = true;

export const asyncStore: AsyncStore = {
  getItem: async (key) => texts.get(key) ?? null,
  setItem: async (key, value) => void texts.set(key, value),
  removeItem: async (key) => void texts.delete(key),
  multiGet: async (keys) => keys.map((key) => [key, texts.get(key) ?? null]),
  multiSet: async (pairs) => {
    for (const [key, value] of pairs) texts.set(key, value);
  },
  multiRemove: async (keys) => {
    for (const key of keys) texts.delete(key);
  },
  getAllKeys: async () => [...texts.keys()],
};
