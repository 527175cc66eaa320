/*
 * Hashes passwords with scrypt and checks them against the stored form, salt and hash in base64url
 * joined by a dot. The cost isn't stored, so changing `cost` makes every existing hash fail.
 */
import { randomBytes, type ScryptOptions, scrypt, timingSafeEqual } from "node:crypto";

const cost: ScryptOptions = { N: 16_384, r: 8, p: 1 };

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  const hash = await derive(password, salt);
  return `${salt.toString("base64url")}.${hash.toString("base64url")}`;
}

/** Takes the same time without a stored hash, so that timing doesn't reveal which accounts exist. */
export async function isPassword(password: string, stored = "."): Promise<boolean> {
  // The default "." yields two empty buffers: the derivation still runs, then the lengths 0 and 32
  // differ.
  const [salt = "", hash = ""] = stored.split(".").map((part) => Buffer.from(part, "base64url"));
  const derived = await derive(password, Buffer.from(salt));
  // Lengths are compared first because `timingSafeEqual` throws when they differ.
  return hash.length === derived.length && timingSafeEqual(Buffer.from(hash), derived);
}

function derive(password: string, salt: Buffer): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    scrypt(password, salt, 32, cost, (error, key) => (error ? reject(error) : resolve(key)));
  });
}
