type UserId = number | undefined;

/** Query keys of the dating section, for components that change its records. */
export const datingKeys = {
  all: (userId: UserId) => [userId, "dating"] as const,
  /** A dating profile, as its owner reads it. */
  profile: (userId: UserId, owner = userId) => [userId, "dating", "profile", owner] as const,
  /** Publication status of the user's own profile, with the friends' approvals. */
  publication: (userId: UserId) => [userId, "dating", "publication"] as const,
  /** Incoming requests to vouch for a profile. */
  requests: (userId: UserId) => [userId, "dating", "requests"] as const,
  photos: (userId: UserId, owner: number) => [userId, "dating", "photos", owner] as const,
};
