import type { RunningServer } from "../index";

/** As if three friends had vouched for somebody's union profile, and it had passed its reviews. */
export function publishInUnion({ core: { accounts, clock, db } }: Pick<RunningServer, "core">, user: number) {
  const now = clock.now();
  db.insert("union_publications", { user, status: "published", changedAt: now, publishedAt: now });
  for (const _friend of ["one", "other", "third"]) {
    const { ID } = accounts.create({});
    db.insert("approval_requests", { user, approver: ID, status: "approved" });
  }
}
