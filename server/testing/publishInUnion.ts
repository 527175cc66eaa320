import type { RunningServer } from "../index";

/** Publishes a dating profile directly, as if these friends and a moderator had approved it. */
export function publishInUnion(
  { core: { accounts, clock, db } }: Pick<RunningServer, "core">,
  user: number,
  friends = Array.from({ length: 3 }, () => accounts.create({}).ID),
) {
  const now = clock.now();
  db.insert("union_publications", { user, status: "published", changedAt: now, publishedAt: now });
  for (const approver of friends) db.insert("approval_requests", { user, approver, status: "approved" });
}
