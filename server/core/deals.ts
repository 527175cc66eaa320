import type { Clock } from "./clock";
import type { Database } from "./database";
import type { Push, Pushes } from "./pushes";
import type { Text } from "./texts";
import type { Wallet } from "./wallet";

const hour = 3_600_000;

/** Delivered: whoever has earned the money gets it. Called off: whoever has set it aside has it back. */
export type End = "delivered" | "called off";

export interface Deal {
  /** The area and the id that it has there: "order:17". The wallets know it by this name, too. */
  deed: string;
  payer: number;
  earner: number;
  /** In QMX, set aside until the end. 0 for what costs nothing or is paid in another way. */
  amount: number;
  /** How much of the amount comes from the bonus account. */
  bonus?: number;
  /** What the earner doesn't get of it. */
  fee?: number;
  description: Text;
  about: string;
  /** When it ends by itself. Only set-aside QMX can't wait for ever. */
  latest?: number;
}

/** Amounts in hundredths, as everything is stored. */
type StoredDeal = Required<Omit<Deal, "bonus">> & { remindAt: number | null };
type Side = "payer" | "earner";

/** What each area knows of its deals. */
interface Area {
  /** How long before the latest day the earner, whose turn it always is, is reminded. */
  reminder: keyof typeof reminders;
  /** Whether the payer has got what they pay for. `leaver` is deleting their account. */
  isDelivered(id: number, leaver?: number): boolean;
  /** Does what an end brings besides the money: the state, the goods, the places. `at` is a time in the past. */
  end(id: number, end: End, at?: number): void;
  /** Where a notice leads each of the two. */
  lead: Record<Side, (id: number) => Push["data"]>;
}

const reminders = { tomorrow: 24 * hour, "in an hour": hour };

/**
 * Money that waits until somebody has got what they pay for (escrow). Every deal comes to an end: by what people do, on
 * its latest day, or when one of them leaves. Then the money goes to the earner or back, and both hear of it.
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

  /** Each area says what it knows of its deals before it opens any. */
  serve(name: string, area: Area) {
    this.#areas.set(name, area);
    const known = this.db.all<StoredDeal>("SELECT deed FROM deals WHERE deed GLOB ?", `${name}:*`);
    for (const { deed } of known) this.#plan(deed);
  }

  /** Sets the price aside, unless that was done before there were latest days. */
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

  /** A step was taken: from now on the deal has another latest day, or none. */
  setLatest(deed: string, latest?: number) {
    const remindAt = latest && latest - reminders[this.#areaOf(deed).reminder];
    const isAhead = remindAt && remindAt > this.clock.now();
    const sql = "UPDATE deals SET latest = ?, remindAt = ? WHERE deed = ?";
    this.db.run(sql, latest, isAhead ? remindAt : null, deed);
    this.#plan(deed);
  }

  /** `by` knows already and is told nothing, and nobody is told of what was over `at` a time in the past. */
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
    if (deal && !at) this.#tellEnd(deal, end, by);
  }

  /** Ends a deal as it stands: what was delivered is paid, everything else is called off. */
  conclude(deed: string, by?: number) {
    const isDelivered = this.#areaOf(deed).isDelivered(idOf(deed), by);
    this.end(deed, isDelivered ? "delivered" : "called off", { by });
  }

  /** Nobody waits for somebody who deletes their account. */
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

  /** The days that were planned may have moved since. */
  #look(deed: string) {
    const now = this.clock.now();
    const { remindAt, latest } = this.#find(deed) ?? {};
    if (latest && latest <= now) this.conclude(deed);
    else if (remindAt && remindAt <= now) this.#remind(deed);
  }

  /** Bookings of the same session share a reminder, but what is earned has another one than what still waits for a step. */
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
    if (isEarned && sum === 0) return; // it completes by itself, and nothing hangs on it
    const text = prospects[isEarned ? "delivered" : sum > 0 ? "called off" : "free"];
    this.pushes.send(earner, (say) => ({
      notification: {
        title: say(description, { about }),
        body: say(text, { when: say(reminder), amount: sum / 100 }),
      },
      data: lead.earner(idOf(deed)),
    }));
  }

  #tellEnd({ deed, description, about, amount, fee, ...sides }: StoredDeal, end: End, by?: number) {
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
