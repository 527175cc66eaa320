type UserId = number | undefined;

/** Under which keys the union section's records are kept, for those who change them. */
export const datingKeys = {
  all: (userId: UserId) => [userId, "dating"] as const,
  /** A union profile as its owner reads it. */
  profile: (userId: UserId, owner = userId) => [userId, "dating", "profile", owner] as const,
  /** How far one's own has come on its way to others, and what friends say of it. */
  publication: (userId: UserId) => [userId, "dating", "publication"] as const,
  /** Who asks for our word on theirs. */
  requests: (userId: UserId) => [userId, "dating", "requests"] as const,
  photos: (userId: UserId, owner: number) => [userId, "dating", "photos", owner] as const,
};
