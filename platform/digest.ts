type Hashes = typeof import("@noble/hashes/sha2.js");

/** The SHA-256 digest of a text, in base64url. At once, which the phones' own digests are not. */
export function sha256(text: string): string {
  // Its tables take a while to work out, and the log-in only needs them for some of its doors.
  const { sha256: digest }: Hashes = require("@noble/hashes/sha2.js");
  const bytes = digest(new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...bytes))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replaceAll("=", "");
}
