import type { User } from "./user";

/**
 * Merges the directory entry into the signed-in user. Fields that the user changed during the request are newer, and
 * missing coordinates in the entry are ignored.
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
