import type { User } from "./user";

/**
 * Lays the directory's entry over the signed-in user. What the person changed while the entry was on its way is newer,
 * and an entry without a place says nothing about where they are.
 */
export function mergeProfile(user: User, entry: Partial<User>, before: User): User {
  const changed = Object.entries(user).filter(([field, value]) => value !== before[field as keyof User]);
  return {
    ...user,
    ...entry,
    latitude: entry.latitude || user.latitude,
    longitude: entry.longitude || user.longitude,
    ...Object.fromEntries(changed),
  };
}
