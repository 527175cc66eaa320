import { sha256 as digest } from "@noble/hashes/sha2.js";

/** The SHA-256 digest of a text, in base64url. At once, which the phones' own digests are not. */
export function sha256(text: string): string {
  const bytes = digest(new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...bytes))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replaceAll("=", "");
}
