/*
 * Keeps each storage in local texts under its own prefix, `id:`.
 */
import type { OpenFastStorage } from "./fastStorage.types";
import { localTexts } from "./localTexts";
import { createTextStorage } from "./textStorage";

export const openFastStorage: OpenFastStorage = (id) => createTextStorage(localTexts(`${id}:`));
