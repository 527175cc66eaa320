/*
 * Stores donations and moves their money through the wallet, linking the two by the deed
 * "donation:" and the id. Giving inserts a row and then charges the donor; taking back checks the
 * status and then marks the row and returns the money. The status is never stored but derived from
 * refundedAt, createdAt and the clock. Refunded rows remain in the donor's own list but no longer
 * count in the feed or the sums.
 */
import type { Donation } from "features/charity";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import { findProject, type Project } from "./projects";

/** How long a donation can be refunded. */
const refundPeriod = 24 * 3_600_000;

export interface Gift {
  project: Project;
  /**
   * Without the tip, which give works out itself.
   */
  amount: number;
  includeTips?: boolean;
  message?: string;
  isAnonymous?: boolean;
}

export interface StoredDonation {
  id: number;
  /**
   * Becomes null when the donor's account is deleted, so the gift still counts for the project.
   */
  donor: number | null;
  /**
   * An id from the constant list in projects.ts, not from a table. If a project left that list,
   * describing its donations would fail with a 404.
   */
  project: number;
  amount: number;
  /**
   * Paid on top of the amount and left out of the project's sum.
   */
  tip: number;
  message: string;
  isAnonymous: number;
  createdAt: number;
  /**
   * Null until the donation is refunded, then the time of the refund.
   */
  refundedAt: number | null;
}

/** Donations to charity projects. A donation and its payment are stored in one transaction. */
export class Donations {
  constructor(readonly core: Core) {
    // The first index serves the donor's list, the second the feed and the sums of a project.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS donations (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        donor INTEGER REFERENCES users ON DELETE SET NULL,
        project INTEGER NOT NULL,
        amount INTEGER NOT NULL,
        tip INTEGER NOT NULL,
        message TEXT NOT NULL,
        isAnonymous INTEGER NOT NULL,
        createdAt INTEGER NOT NULL,
        refundedAt INTEGER
      );
      CREATE INDEX IF NOT EXISTS donations_of_donor ON donations (donor, createdAt);
      CREATE INDEX IF NOT EXISTS donations_to_project ON donations (project, createdAt);
    `);
  }

  /** Returns the donation's id. */
  give(donor: number, gift: Gift, at = this.core.clock.now()): number {
    const { project, amount, includeTips, message = "", isAnonymous = false } = gift;
    const { db, wallet } = this.core;
    // A missing minimum or one of 0 becomes 10, while a minimum of 1 stays 1.
    const min = project.minDonation || 10;
    // This also refuses NaN, infinity and fractions, so amounts and tips are stored as whole
    // numbers.
    if (!Number.isSafeInteger(amount) || amount < min)
      throw new Refusal(400, "Please give a whole amount of at least {least} QMX", {
        values: { least: min },
      });
    // 5 %, rounded half up.
    const tip = includeTips ? Math.floor((amount + 10) / 20) : 0;
    // The row has to come first, because the deed of the payment contains its id. If spend throws,
    // the transaction undoes the row.
    return db.transact(() => {
      const { id } = db.insert("donations", {
        donor,
        project: project.id,
        amount,
        tip,
        message,
        isAnonymous,
        createdAt: at,
      });
      // The payment gets the same time as the donation, which matters for gifts entered with a
      // past date.
      const words = { description: "Donation: {about}", about: project.title, at } as const;
      wallet.spend(donor, { deed: `donation:${id}`, amount: amount + tip, ...words });
      return id;
    });
  }

  /** Refunds the donation and its tip. */
  takeBack(donor: number, id: number) {
    // Only the donor's own rows are searched. An unknown id, another's donation, one already
    // refunded and one that is too old all end in the same refusal.
    const donation = this.of(donor).find((donation) => donation.id === id);
    if (donation?.status !== "pending") throw new Refusal(409, "This donation can't be returned any more");
    this.refund(donor, id);
  }

  /**
   * Checks neither the donor nor the period nor an earlier refund; callers settle that first, as
   * takeBack does. The time can be given so that a refund can lie in the past.
   */
  refund(donor: number, id: number, at = this.core.clock.now()) {
    const { db, wallet } = this.core;
    db.transact(() => {
      db.run("UPDATE donations SET refundedAt = ? WHERE id = ?", at, id);
      wallet.giveBack(donor, `donation:${id}`, { description: "Donation returned", at });
    });
  }

  /** The user's donations, newest first. */
  of(donor: number): Donation[] {
    // The id decides between donations of the same millisecond, so the order is fixed.
    const rows = this.core.db.all<StoredDonation>(
      "SELECT * FROM donations WHERE donor = ? ORDER BY createdAt DESC, id DESC",
      donor,
    );
    return rows.map((row) => this.#describe(row));
  }

  /** Donations to some projects, newest first. */
  to(projects: number[], limit: number): StoredDonation[] {
    // The ids travel as one JSON parameter, so the statement is the same for any number of
    // projects. An empty list matches nothing.
    return this.core.db.all(
      `SELECT * FROM donations WHERE refundedAt IS NULL AND project IN (SELECT value FROM json_each(?))
       ORDER BY createdAt DESC, id DESC LIMIT ?`,
      JSON.stringify(projects),
      limit,
    );
  }

  /**
   * Adds the donations in the table to those from before. For project 1, gifts of 30, 29 and 10
   * would make 7340 + 69 = 7409 and 118 + 3 = 121. Over no rows SQL's sum is NULL, hence the
   * coalesce.
   */
  sumOf({ id, earlier }: Project): { raisedAmount: number; donationsCount: number } {
    const given = this.core.db.get<{ amount: number; count: number }>(
      `SELECT coalesce(sum(amount), 0) AS amount, count(*) AS count FROM donations
       WHERE project = ? AND refundedAt IS NULL`,
      id,
    );
    const { amount = 0, count = 0 } = given ?? {};
    return { raisedAmount: earlier.amount + amount, donationsCount: earlier.donations + count };
  }

  #describe({ id, project, amount, tip, message, createdAt, refundedAt }: StoredDonation): Donation {
    const { clock } = this.core;
    const end = createdAt + refundPeriod;
    const { title, organization } = findProject(project);
    // A refund outranks the clock, so a refunded donation never turns into a confirmed one. At the
    // very moment of canRefundUntil the status is already "confirmed".
    return {
      id,
      status: refundedAt ? "refunded" : clock.now() < end ? "pending" : "confirmed",
      amount,
      tipsAmount: tip,
      totalPaid: amount + tip,
      karmaMessage: message,
      createdAt: clock.stamp(createdAt),
      canRefundUntil: clock.stamp(end),
      project: { title, organization: { name: organization.name } },
    };
  }
}
