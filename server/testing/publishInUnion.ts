import type { RunningServer } from "../index";

/** Publishes a dating profile directly, without approvals and reviews. */
export function publishInUnion({ core: { accounts, clock, db } }: Pick<RunningServer, "core">, user: number) {
  const now = clock.now();
  db.insert("union_publications", { user, status: "published", changedAt: now, publishedAt: now });
  for (const _friend of ["one", "other", "third"]) {
    const { ID } = accounts.create({});
    db.insert("approval_requests", { user, approver: ID, status: "approved" });
  }
}
