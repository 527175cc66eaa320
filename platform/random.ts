import { getRandomValues } from "expo-crypto";

/** Cryptographically secure random bytes. */
export function getRandomBytes(count: number): Uint8Array {
  return getRandomValues(new Uint8Array(count));
}
