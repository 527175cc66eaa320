/**
 * Builds keys that start with the user's ID and "support", which makes `all` a prefix of the
 * others.
 */
type UserId = number | undefined;

export const supportKeys = {
  all: (userId: UserId) => [userId, "support"],
  inbox: (userId: UserId) => [userId, "support", "inbox"],
  conversation: (userId: UserId, id: number) => [userId, "support", "conversation", id],
};
