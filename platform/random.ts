import { getRandomValues } from "expo-crypto";

/** Bytes that nobody can foresee. */
export function getRandomBytes(count: number): Uint8Array {
  return getRandomValues(new Uint8Array(count));
}
