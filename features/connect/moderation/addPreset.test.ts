/*
 * Checks that blank notes become the preset and that it isn't repeated.
 */
import { addPreset } from "./addPreset";

test.each([
  ["", "Clear"],
  ["  \n", "Clear"],
  ["Where?  ", "Where?\nClear"],
  ["Clear", "Clear"],
  ["Not so Clear ", "Not so Clear "],
])("%j becomes %j", (note, expected) => expect(addPreset(note, "Clear")).toBe(expected));
