import type { WalletBalance, WalletStats, WalletTransaction } from "features/wallet";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { Refusal } from "./refusal";
import { type Language, say, type Text } from "./texts";

/** QMX: the whole amount, and how much of it belongs to the bonus account. */
interface Amount {
  amount: number;
  bonus?: number;
}

/** What people read of a deed in their history. */
interface Words {
  description: Text;
  /** Stands in the description for {about}: the name of what was paid for. */
  about?: string;
  /** Now, unless it is told otherwise. */
  at?: number;
}

interface Entry extends Amount, Words {
  /** Names the deed ("booking:17"). Done twice under one name, it counts once. */
  deed: string;
}

/** What each kind of entry does to the amount that can be spent. What is released was set aside before. */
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

/** In hundredths of a QMX, as everything is stored. */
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

/** The ledger. Balances are the sums of its entries, and no entry can bring one of them below zero. */
export class Wallet {
  #isTreating = false;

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

  /** The newest entries, each with what could be spent after it. */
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

  /** All that came less all that was spent is what the person has, amounts set aside included. */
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

  /** What deeds of one kind ("invited:*") have brought. */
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
   * Sets an amount aside, until `spendHeld` or `giveBack` is called with the same deed. Features open one of `Deals`, which
   * comes to an end in any case.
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

  /**
   * Spends what one person has set aside, and credits it to another who has earned it, less a fee. Nothing happens where
   * it was spent or given back already.
   */
  payHeld(payer: number, earner: number, deed: string, words: Words, fee = 0) {
    this.db.transact(() => {
      const held = this.#findTaken(payer, deed);
      if (held?.kind !== "hold") return;
      this.spendHeld(payer, deed, words);
      this.credit(earner, { ...words, deed, amount: held.amount - fee });
    });
  }

  /** Returns all that a deed took, whether it was set aside or spent at once. */
  giveBack(user: number, deed: string, words: Words) {
    const taken = this.#findTaken(user, deed);
    if (!taken) return;
    const { regular, bonus } = split(taken);
    const wasHeld = taken.kind === "hold";
    const change = { regular, bonus, ...(wasHeld && { frozen: -regular, frozenBonus: -bonus }) };
    this.#enter(user, "refund", { ...words, ...taken, deed }, change);
  }

  /** Announces an amount that becomes the person's own when `fulfil` is called with the same deed. */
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

  /** Whatever is paid in the meantime, people get before. For what is told of them and they have never done. */
  treat(work: () => void) {
    this.#isTreating = true;
    try {
      work();
    } finally {
      this.#isTreating = false;
    }
  }

  /** What costs nothing leaves no entry. */
  #take(user: number, kind: Kind, entry: Entry, change: Partial<Sums>) {
    if (entry.amount > 0) this.#enter(user, kind, entry, change);
  }

  #enter(user: number, kind: Kind, entry: Entry, change: Partial<Sums>) {
    const { deed, description, about = "", at = this.clock.now() } = entry;
    this.db.transact(() => {
      if (this.#entriesOf(user, deed).some((entry) => entry.kind === kind)) return;
      const { regular, bonus } = split(entry);
      if (this.#isTreating && (change.regular ?? 0) + (change.bonus ?? 0) < 0) {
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

  /** What a deed has taken, unless it was charged for good or given back since. */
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
  if (!(part >= 0 && whole >= part)) throw new Error(`No amount to move: ${amount}, ${bonus} of it bonus`);
  return { regular: whole - part, bonus: part };
}
