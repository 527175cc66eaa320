import type { Clock } from "./clock";
import type { Database } from "./database";
import type { Push, Pushes } from "./pushes";
import type { Text } from "./texts";
import type { Wallet } from "./wallet";

const hour = 3_600_000;

/** "delivered" pays the earner, "called off" refunds the payer. */
export type End = "delivered" | "called off";

export interface Deal {
  /** Unique key: the area and its own id, "order:17". The wallet entries use the same key. */
  deed: string;
  payer: number;
  earner: number;
  /** In QMX, held until the deal ends. 0 when it is free or paid in another way. */
  amount: number;
  /** The part of the amount taken from the bonus account. */
  bonus?: number;
  /** Deducted from what the earner gets. */
  fee?: number;
  description: Text;
  about: string;
  /** Deadline at which the deal ends automatically. Required while QMX are held. */
  latest?: number;
}

/** Amounts in hundredths of a QMX. */
type StoredDeal = Required<Omit<Deal, "bonus">> & { remindAt: number | null };
type Side = "payer" | "earner";

/** What each area (orders, bookings ...) implements for its deals. */
interface Area {
  /** How long before the deadline the earner is reminded. The next step is always the earner's. */
  reminder: keyof typeof reminders;
  /** Whether the payer has received what they pay for. `leaver` is the user who is deleting their account. */
  isDelivered(id: number, leaver?: number): boolean;
  /** Updates the area's own record: state, stock, seats. `at` is set for deals that ended in the past. */
  end(id: number, end: End, at?: number): void;
  /** Where a notification leads each side. */
  lead: Record<Side, (id: number) => Push["data"]>;
}

const reminders = { tomorrow: 24 * hour, "in an hour": hour };

/**
 * Escrow: holds the payer's money until the goods or services are delivered. Every deal ends: by the users' actions,
 * at its deadline, or when one of them deletes their account. Then the earner is paid or the payer refunded, and both
 * are notified.
 */
export class Deals {
  readonly #areas = new Map<string, Area>();

  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly wallet: Wallet,
    readonly pushes: Pushes,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS deals (
        deed TEXT PRIMARY KEY,
        payer INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        earner INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        amount INTEGER NOT NULL,
        fee INTEGER NOT NULL,
        description TEXT NOT NULL,
        about TEXT NOT NULL,
        latest INTEGER,
        remindAt INTEGER
      ) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS deals_of_payer ON deals (payer);
      CREATE INDEX IF NOT EXISTS deals_of_earner ON deals (earner);
    `);
  }

  /** Registers an area and schedules its open deals. Must be called before the area opens any. */
  register(name: string, area: Area) {
    this.#areas.set(name, area);
    const known = this.db.all<StoredDeal>("SELECT deed FROM deals WHERE deed GLOB ?", `${name}:*`);
    for (const { deed } of known) this.#plan(deed);
  }

  /**
   * Holds the price. Orders from before deadlines existed have it held already; the wallet ignores the repeated
   * entry.
   */
  open(deal: Deal, at?: number) {
    const { deed, payer, earner, amount, bonus, fee = 0, description, about, latest } = deal;
    this.db.transact(() => {
      this.db.insert("deals", {
        deed,
        payer,
        earner,
        amount: Math.round(amount * 100),
        fee: Math.round(fee * 100),
        description,
        about,
      });
      if (amount > 0) this.wallet.hold(payer, { deed, amount, bonus, description, about, at });
      this.setLatest(deed, latest);
    });
  }

  /** Sets a new deadline after each step, or none. */
  setLatest(deed: string, latest?: number) {
    const remindAt = latest && latest - reminders[this.#areaOf(deed).reminder];
    const isAhead = remindAt && remindAt > this.clock.now();
    const sql = "UPDATE deals SET latest = ?, remindAt = ? WHERE deed = ?";
    this.db.run(sql, latest, isAhead ? remindAt : null, deed);
    this.#plan(deed);
  }

  /** `by` is the user who ended the deal and isn't notified. With `at`, a time in the past, nobody is. */
  end(deed: string, end: End, { by, at }: { by?: number; at?: number } = {}) {
    const deal = this.db.transact(() => {
      const deal = this.db.get<StoredDeal>("DELETE FROM deals WHERE deed = ? RETURNING *", deed);
      if (!deal) return undefined;
      const { payer, earner, fee, description, about } = deal;
      const words = { description, about, at };
      if (end === "delivered") this.wallet.payHeld(payer, earner, deed, words, fee / 100);
      else this.wallet.giveBack(payer, deed, words);
      this.#areaOf(deed).end(idOf(deed), end, at);
      return deal;
    });
    if (deal && !at) this.#notifyEnd(deal, end, by);
  }

  /** Ends a deal in its current state: pays what was delivered, cancels the rest. */
  conclude(deed: string, by?: number) {
    const isDelivered = this.#areaOf(deed).isDelivered(idOf(deed), by);
    this.end(deed, isDelivered ? "delivered" : "called off", { by });
  }

  /** For a user who is deleting their account. */
  concludeAllOf(user: number) {
    const sql = "SELECT deed FROM deals WHERE payer = ?1 OR earner = ?1";
    for (const { deed } of this.db.all<StoredDeal>(sql, user)) this.conclude(deed, user);
  }

  #areaOf(deed: string): Area {
    return this.#areas.get(deed.split(":")[0] as string) as Area;
  }

  #find(deed: string): StoredDeal | undefined {
    return this.db.get("SELECT * FROM deals WHERE deed = ?", deed);
  }

  #plan(deed: string) {
    const { remindAt, latest } = this.#find(deed) ?? {};
    for (const at of [remindAt, latest]) if (at) this.clock.plan(at, () => this.#look(deed));
  }

  /** The deadline may have moved since this was scheduled. */
  #look(deed: string) {
    const now = this.clock.now();
    const { remindAt, latest } = this.#find(deed) ?? {};
    if (latest && latest <= now) this.conclude(deed);
    else if (remindAt && remindAt <= now) this.#remind(deed);
  }

  /**
   * Bookings of the same session share one reminder, but those already earned are announced separately from those
   * awaiting a step.
   */
  #remind(deed: string) {
    const { reminder, isDelivered, lead } = this.#areaOf(deed);
    const isEarned = isDelivered(idOf(deed));
    const alike = this.db
      .all<StoredDeal>(
        `SELECT * FROM deals WHERE remindAt <= ?
         AND (earner, about, latest) = (SELECT earner, about, latest FROM deals WHERE deed = ?)`,
        this.clock.now(),
        deed,
      )
      .filter((deal) => isDelivered(idOf(deal.deed)) === isEarned);
    for (const deal of alike) this.db.run("UPDATE deals SET remindAt = NULL WHERE deed = ?", deal.deed);
    const { earner, description, about } = alike[0] as StoredDeal;
    const sum = alike.reduce((sum, { amount, fee }) => sum + amount - (isEarned ? fee : 0), 0);
    if (isEarned && sum === 0) return; // completes by itself, with no money involved
    const text = prospects[isEarned ? "delivered" : sum > 0 ? "called off" : "free"];
    this.pushes.send(earner, (say) => ({
      notification: {
        title: say(description, { about }),
        body: say(text, { when: say(reminder), amount: sum / 100 }),
      },
      data: lead.earner(idOf(deed)),
    }));
  }

  #notifyEnd({ deed, description, about, amount, fee, ...sides }: StoredDeal, end: End, by?: number) {
    const sums = { payer: amount, earner: end === "delivered" ? amount - fee : amount };
    for (const side of ["payer", "earner"] as const) {
      if (sides[side] === by) continue;
      const text = news[end === "called off" && !by ? "expired" : end][amount > 0 ? side : "free"];
      this.pushes.send(sides[side], (say) => ({
        notification: { title: say(description, { about }), body: say(text, { amount: sums[side] / 100 }) },
        data: this.#areaOf(deed).lead[side](idOf(deed)),
      }));
    }
  }
}

const prospects = {
  delivered: "It completes by itself {when}, and {amount} QMX are yours.",
  "called off": "It waits for your next step. Otherwise it is called off {when}, and {amount} QMX go back.",
  free: "It waits for your next step. Otherwise it is called off {when}.",
} satisfies Record<End | "free", Text>;

const news = {
  delivered: {
    payer: "Completed. You have paid {amount} QMX.",
    earner: "Completed. {amount} QMX are yours.",
    free: "Completed.",
  },
  "called off": {
    payer: "Called off. {amount} QMX are back in your wallet.",
    earner: "Called off. {amount} QMX went back.",
    free: "Called off.",
  },
  expired: {
    payer: "Called off, as nobody went on with it in time. {amount} QMX are back in your wallet.",
    earner: "Called off, as nobody went on with it in time. {amount} QMX went back.",
    free: "Called off, as nobody went on with it in time.",
  },
} satisfies Record<End | "expired", Record<Side | "free", Text>>;

const idOf = (deed: string) => Number(deed.split(":")[1]);
