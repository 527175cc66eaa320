import type { WalletBalance, WalletStats, WalletTransaction } from "features/wallet";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { Refusal } from "./refusal";
import { type Language, say, type Text } from "./texts";

/** In QMX: the whole amount, and the part of it that belongs to the bonus account. */
interface Amount {
  amount: number;
  bonus?: number;
}

/** The text of an entry in the user's history. */
interface Words {
  description: Text;
  /** Replaces {about} in the description: the name of what was paid for. */
  about?: string;
  /** By default now. */
  at?: number;
}

interface Entry extends Amount, Words {
  /** Idempotency key ("booking:17"): a repeated entry with the same key and kind is ignored. */
  deed: string;
}

/** How each kind of entry changes the spendable amount. A "release" spends what a "hold" has already deducted. */
const directions = {
  credit: 1,
  bonus: 1,
  refund: 1,
  admin_charge: 1,
  debit: -1,
  hold: -1,
  admin_seize: -1,
  release: 0,
};
type Kind = keyof typeof directions;

/** In hundredths of a QMX, as in the database. */
interface Sums {
  regular: number;
  bonus: number;
  frozen: number;
  frozenBonus: number;
}

interface Row {
  id: number;
  kind: Kind;
  deed: string;
  amount: number;
  bonus: number;
  description: Text;
  about: string;
  createdAt: number;
}

/** The ledger. Balances are the sums of its entries and can never become negative. */
export class Wallet {
  #topsUp = false;

  constructor(
    readonly db: Database,
    readonly clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS wallets (
        user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
        regular INTEGER NOT NULL DEFAULT 0 CHECK (regular >= 0),
        bonus INTEGER NOT NULL DEFAULT 0 CHECK (bonus >= 0),
        frozen INTEGER NOT NULL DEFAULT 0 CHECK (frozen >= 0),
        frozenBonus INTEGER NOT NULL DEFAULT 0 CHECK (frozenBonus >= 0)
      );
      CREATE TABLE IF NOT EXISTS wallet_entries (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        kind TEXT NOT NULL,
        deed TEXT NOT NULL,
        amount INTEGER NOT NULL,
        bonus INTEGER NOT NULL,
        description TEXT NOT NULL,
        about TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        UNIQUE (user, deed, kind)
      );
      CREATE INDEX IF NOT EXISTS wallet_entries_by_time ON wallet_entries (user, createdAt);
      CREATE TABLE IF NOT EXISTS wallet_promises (
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        deed TEXT NOT NULL,
        amount INTEGER NOT NULL,
        PRIMARY KEY (user, deed)
      ) WITHOUT ROWID;
    `);
  }

  balance(user: number): WalletBalance {
    const { regular, bonus, frozen, frozenBonus } = this.#read(user);
    const promised = this.db.get<{ sum: number }>(
      "SELECT coalesce(sum(amount), 0) AS sum FROM wallet_promises WHERE user = ?",
      user,
    );
    return {
      balance: regular / 100,
      bonusBalance: bonus / 100,
      frozenBalance: frozen / 100,
      frozenBonusBalance: frozenBonus / 100,
      pendingBalance: (promised?.sum ?? 0) / 100,
    };
  }

  /** The newest entries, each with the spendable balance after it. */
  history(user: number, language: Language, limit: number): WalletTransaction[] {
    const { regular, bonus } = this.#read(user);
    let after = regular + bonus;
    const rows = this.db.all<Row>(
      "SELECT * FROM wallet_entries WHERE user = ? ORDER BY createdAt DESC, id DESC LIMIT ?",
      user,
      limit,
    );
    return rows.map(({ id, kind, amount, bonus, description, about, createdAt }) => {
      const balanceAfter = after / 100;
      after -= directions[kind] * amount;
      return {
        id: String(id),
        type: kind,
        amount: amount / 100,
        bonusAmount: bonus / 100,
        description: say(language, description, { about }),
        createdAt: this.clock.stamp(createdAt),
        balanceAfter,
      };
    });
  }

  /** Income minus spending equals the user's balance, including held amounts. */
  statistics(user: number): WalletStats {
    const today = new Date(this.clock.now());
    const month = Date.UTC(today.getUTCFullYear(), today.getUTCMonth());
    const sum = (condition: string) => `coalesce(sum(amount) FILTER (WHERE ${condition}), 0) / 100.0`;
    const came = "kind IN ('credit', 'bonus', 'admin_charge')";
    const went = "kind IN ('debit', 'release', 'admin_seize') AND NOT isReturned";
    const sums = this.db.get<WalletStats>(
      `SELECT ${sum(came)} AS totalEarned, ${sum(went)} AS totalSpent,
              ${sum(`${came} AND createdAt >= ?2`)} AS thisMonthIn, ${sum(`${went} AND createdAt >= ?2`)} AS thisMonthOut
       FROM (
         SELECT kind, amount, createdAt,
                deed IN (SELECT deed FROM wallet_entries WHERE user = ?1 AND kind = 'refund') AS isReturned
         FROM wallet_entries WHERE user = ?1
       )`,
      user,
      month,
    );
    return sums as WalletStats;
  }

  /** The income from keys that match a pattern ("invited:*"). */
  earnedBy(user: number, deeds: string): number {
    const sum = this.db.get<{ sum: number }>(
      `SELECT coalesce(sum(amount), 0) AS sum FROM wallet_entries
       WHERE user = ? AND deed GLOB ? AND kind IN ('credit', 'bonus')`,
      user,
      deeds,
    );
    return (sum?.sum ?? 0) / 100;
  }

  credit(user: number, entry: Entry, kind: "credit" | "bonus" | "admin_charge" = "credit") {
    const { regular, bonus } = split(entry);
    this.#enter(user, kind, entry, { regular, bonus });
  }

  spend(user: number, entry: Entry, kind: "debit" | "admin_seize" = "debit") {
    const { regular, bonus } = split(entry);
    this.#take(user, kind, entry, { regular: -regular, bonus: -bonus });
  }

  /**
   * Holds an amount until `spendHeld` or `giveBack` is called with the same key. Features open a deal in `Deals`
   * instead, which guarantees an end.
   */
  hold(user: number, entry: Entry) {
    const { regular, bonus } = split(entry);
    const change = { regular: -regular, bonus: -bonus, frozen: regular, frozenBonus: bonus };
    this.#take(user, "hold", entry, change);
  }

  spendHeld(user: number, deed: string, words: Words) {
    const held = this.#findTaken(user, deed);
    if (held?.kind !== "hold") return;
    const { regular, bonus } = split(held);
    this.#enter(user, "release", { ...words, ...held, deed }, { frozen: -regular, frozenBonus: -bonus });
  }

  /** Pays a held amount to the earner, less a fee. Does nothing if it was already spent or returned. */
  payHeld(payer: number, earner: number, deed: string, words: Words, fee = 0) {
    this.db.transact(() => {
      const held = this.#findTaken(payer, deed);
      if (held?.kind !== "hold") return;
      this.spendHeld(payer, deed, words);
      this.credit(earner, { ...words, deed, amount: held.amount - fee });
    });
  }

  /** Refunds everything taken under this key, whether held or spent. */
  giveBack(user: number, deed: string, words: Words) {
    const taken = this.#findTaken(user, deed);
    if (!taken) return;
    const { regular, bonus } = split(taken);
    const wasHeld = taken.kind === "hold";
    const change = { regular, bonus, ...(wasHeld && { frozen: -regular, frozenBonus: -bonus }) };
    this.#enter(user, "refund", { ...words, ...taken, deed }, change);
  }

  /** Announces an amount that is credited when `fulfil` is called with the same key. */
  promise(user: number, deed: string, amount: number) {
    this.db.run(
      "INSERT OR IGNORE INTO wallet_promises (user, deed, amount) VALUES (?, ?, ?)",
      user,
      deed,
      split({ amount }).regular,
    );
  }

  fulfil(user: number, deed: string, words: Words) {
    this.db.transact(() => {
      const promised = this.db.get<{ amount: number }>(
        "DELETE FROM wallet_promises WHERE user = ? AND deed = ? RETURNING amount",
        user,
        deed,
      );
      if (promised) this.credit(user, { ...words, deed, amount: promised.amount / 100 });
    });
  }

  /** Tops up wallets automatically for every payment during `work`. For the demo community's invented past. */
  withTopUps(work: () => void) {
    this.#topsUp = true;
    try {
      work();
    } finally {
      this.#topsUp = false;
    }
  }

  /** Free items leave no entry. */
  #take(user: number, kind: Kind, entry: Entry, change: Partial<Sums>) {
    if (entry.amount > 0) this.#enter(user, kind, entry, change);
  }

  #enter(user: number, kind: Kind, entry: Entry, change: Partial<Sums>) {
    const { deed, description, about = "", at = this.clock.now() } = entry;
    this.db.transact(() => {
      if (this.#entriesOf(user, deed).some((entry) => entry.kind === kind)) return;
      const { regular, bonus } = split(entry);
      if (this.#topsUp && (change.regular ?? 0) + (change.bonus ?? 0) < 0) {
        const gift = { ...entry, deed: `start:${deed}`, description: "Top-up", about: "" } as const;
        this.#enter(user, "credit", gift, { regular, bonus });
      }
      const before = this.#read(user);
      const add = (name: keyof Sums) => before[name] + (change[name] ?? 0);
      const missing = -Math.min(add("regular"), 0) - Math.min(add("bonus"), 0);
      if (missing > 0) throw refuseShortage(missing / 100);
      this.db.run(
        "INSERT OR REPLACE INTO wallets (user, regular, bonus, frozen, frozenBonus) VALUES (?, ?, ?, ?, ?)",
        user,
        add("regular"),
        add("bonus"),
        add("frozen"),
        add("frozenBonus"),
      );
      this.db.insert("wallet_entries", {
        user,
        kind,
        deed,
        amount: regular + bonus,
        bonus,
        description,
        about,
        createdAt: at,
      });
    });
  }

  /** What was taken under this key; undefined once the hold was spent or anything refunded. */
  #findTaken(user: number, deed: string): (Amount & { kind: Kind }) | undefined {
    const entries = this.#entriesOf(user, deed);
    if (entries.some(({ kind }) => kind === "release" || kind === "refund")) return undefined;
    const taken = entries.find(({ kind }) => directions[kind] < 0);
    return taken && { kind: taken.kind, amount: taken.amount / 100, bonus: taken.bonus / 100 };
  }

  #entriesOf(user: number, deed: string): Pick<Row, "kind" | "amount" | "bonus">[] {
    return this.db.all(
      "SELECT kind, amount, bonus FROM wallet_entries WHERE user = ? AND deed = ?",
      user,
      deed,
    );
  }

  #read(user: number): Sums {
    const none = { regular: 0, bonus: 0, frozen: 0, frozenBonus: 0 };
    return (
      this.db.get<Sums>("SELECT regular, bonus, frozen, frozenBonus FROM wallets WHERE user = ?", user) ??
      none
    );
  }
}

const refuseShortage = (missing: number) =>
  new Refusal(402, "Not enough QMX in your wallet", { code: "INSUFFICIENT_QMX", fields: { missing } });

function split({ amount, bonus = 0 }: Amount): { regular: number; bonus: number } {
  const whole = Math.round(amount * 100);
  const part = Math.round(bonus * 100);
  if (!(part >= 0 && whole >= part)) throw new Error(`Invalid amount: ${amount}, ${bonus} of it bonus`);
  return { regular: whole - part, bonus: part };
}
