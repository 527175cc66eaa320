import type { OpenFastStorage } from "./fastStorage.types";
import { localTexts } from "./localTexts";
import { createTextStorage } from "./textStorage";

export const openFastStorage: OpenFastStorage = (id) => {
  const texts = localTexts(`${id}:`);
  texts.get(""); // fails at once where the browser refuses to store anything
  return createTextStorage(texts);
};
