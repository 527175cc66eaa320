import type { RunningServer } from "../index";

/** As if three friends had vouched for somebody's union profile, and it had passed its reviews. */
export function publishInUnion({ core: { accounts, clock, db } }: Pick<RunningServer, "core">, user: number) {
  const sql =
    "INSERT INTO union_publications (user, status, changedAt, publishedAt) VALUES (?1, 'published', ?2, ?2)";
  db.run(sql, user, clock.now());
  for (const _friend of ["one", "other", "third"]) {
    const { ID } = accounts.create({});
    db.run("INSERT INTO approval_requests (user, approver, status) VALUES (?, ?, 'approved')", user, ID);
  }
}
