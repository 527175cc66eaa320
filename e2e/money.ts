import type { Database } from "../server/core/database";

/** Total QMX in all wallets, including reserved amounts. Payments between users don't change it. */
export function countMoney({ db }: { db: Database }): number {
  const sql = "SELECT coalesce(sum(regular + bonus + frozen + frozenBonus), 0) / 100.0 AS sum FROM wallets";
  return db.get<{ sum: number }>(sql)?.sum ?? 0;
}

/** Credits from the system. All other income must come from a payment. */
const gifts = ["test", "start", "invited"];

/**
 * Finds wallets whose balance differs from the sum of their entries, and transactions that credit more than was paid.
 */
export function findWrongMoney({ db }: { db: Database }) {
  const wallets = db.all(
    `WITH changes AS (
       SELECT user,
              CASE WHEN kind = 'release' THEN 0 WHEN kind IN ('debit', 'hold', 'admin_seize') THEN -amount ELSE amount END AS free,
              CASE WHEN kind = 'hold' THEN amount WHEN kind = 'release' OR (kind = 'refund' AND wasHeld) THEN -amount ELSE 0 END AS held
       FROM (SELECT *, (user, deed) IN (SELECT user, deed FROM wallet_entries WHERE kind = 'hold') AS wasHeld FROM wallet_entries)
     )
     SELECT user, regular + bonus AS free, coalesce(sum(changes.free), 0) AS freeByEntries,
            frozen + frozenBonus AS held, coalesce(sum(changes.held), 0) AS heldByEntries
     FROM wallets LEFT JOIN changes USING (user)
     GROUP BY user HAVING regular + bonus <> freeByEntries OR frozen + frozenBonus <> heldByEntries`,
  );
  const deeds = db.all(
    `SELECT deed, sum(amount) FILTER (WHERE kind = 'credit') AS earned,
            coalesce(sum(amount) FILTER (WHERE kind = 'release'), 0) AS paid
     FROM wallet_entries WHERE deed NOT IN (${gifts.map(() => "?")}) GROUP BY deed HAVING earned > paid`,
    ...gifts,
  );
  return { wallets, deeds };
}
