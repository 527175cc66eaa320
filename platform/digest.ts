type Hashes = typeof import("@noble/hashes/sha2.js");

/** SHA-256 of a text, in base64url. Synchronous, unlike the native implementations. */
export function sha256(text: string): string {
  // Imported on demand, as it is slow to initialize, and only some sign-in methods need it.
  const { sha256: digest }: Hashes = require("@noble/hashes/sha2.js");
  const bytes = digest(new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...bytes))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replaceAll("=", "");
}
