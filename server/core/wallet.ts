import type { Clock } from "./clock";
import type { Database } from "./database";
import { Refusal } from "./refusal";

/** QMX: the whole amount, and how much of it belongs to the bonus account. */
export interface Amount {
  amount: number;
  bonus?: number;
}

interface Entry extends Amount {
  /** Names the deed ("booking:17"). Done twice under one name, it counts once. */
  deed: string;
  description: string;
  /** Now, unless it is told otherwise. */
  at?: number;
}

type Kind = "credit" | "debit" | "bonus" | "refund" | "hold" | "release" | "admin_charge" | "admin_seize";

export interface Balance {
  balance: number;
  bonusBalance: number;
  frozenBalance: number;
  frozenBonusBalance: number;
}

/** What a deed changes, in hundredths of a QMX. */
interface Change {
  regular: number;
  bonus: number;
  frozen: number;
  frozenBonus: number;
}

/** The ledger. Balances are the sums of its entries, and no entry can bring one of them below zero. */
export class Wallet {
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
        balanceAfter INTEGER NOT NULL,
        createdAt INTEGER NOT NULL,
        UNIQUE (user, deed, kind)
      );
    `);
  }

  balance(user: number): Balance {
    const { regular, bonus, frozen, frozenBonus } = this.#read(user);
    return {
      balance: regular / 100,
      bonusBalance: bonus / 100,
      frozenBalance: frozen / 100,
      frozenBonusBalance: frozenBonus / 100,
    };
  }

  credit(user: number, entry: Entry, kind: "credit" | "bonus" | "refund" | "admin_charge" = "credit") {
    const { regular, bonus } = split(entry);
    this.#enter(user, kind, entry, { regular, bonus, frozen: 0, frozenBonus: 0 });
  }

  spend(user: number, entry: Entry, kind: "debit" | "admin_seize" = "debit") {
    const { regular, bonus } = split(entry);
    this.#enter(user, kind, entry, { regular: -regular, bonus: -bonus, frozen: 0, frozenBonus: 0 });
  }

  /** Sets an amount aside, until `spendHeld` or `giveBack` is called with the same deed. */
  hold(user: number, entry: Entry) {
    const { regular, bonus } = split(entry);
    this.#enter(user, "hold", entry, {
      regular: -regular,
      bonus: -bonus,
      frozen: regular,
      frozenBonus: bonus,
    });
  }

  spendHeld(user: number, deed: string, description: string) {
    const held = this.#held(user, deed, "release");
    if (!held) return;
    const { regular, bonus } = split(held);
    const change = { regular: 0, bonus: 0, frozen: -regular, frozenBonus: -bonus };
    this.#enter(user, "release", { ...held, deed, description }, change);
  }

  giveBack(user: number, deed: string, description: string) {
    const held = this.#held(user, deed, "refund");
    if (!held) return;
    const { regular, bonus } = split(held);
    this.#enter(
      user,
      "refund",
      { ...held, deed, description },
      { regular, bonus, frozen: -regular, frozenBonus: -bonus },
    );
  }

  #enter(user: number, kind: Kind, { deed, description, at, ...amount }: Entry, change: Change) {
    this.db.transact(() => {
      if (this.#isDone(user, deed, kind)) return;
      const before = this.#read(user);
      const after = {
        regular: before.regular + change.regular,
        bonus: before.bonus + change.bonus,
        frozen: before.frozen + change.frozen,
        frozenBonus: before.frozenBonus + change.frozenBonus,
      };
      if (Math.min(after.regular, after.bonus) < 0) throw new Refusal(402, "Not enough QMX in your wallet");
      this.db.run(
        "INSERT OR REPLACE INTO wallets (user, regular, bonus, frozen, frozenBonus) VALUES (?, ?, ?, ?, ?)",
        user,
        after.regular,
        after.bonus,
        after.frozen,
        after.frozenBonus,
      );
      const { regular, bonus } = split(amount);
      this.db.run(
        `INSERT INTO wallet_entries (user, kind, deed, amount, bonus, description, balanceAfter, createdAt)
         VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
        user,
        kind,
        deed,
        regular + bonus,
        bonus,
        description,
        after.regular + after.bonus,
        at ?? this.clock.now(),
      );
    });
  }

  /** What is still set aside for a deed: nothing once it was spent or given back. */
  #held(user: number, deed: string, next: "release" | "refund"): Amount | undefined {
    const other = next === "release" ? "refund" : "release";
    if (this.#isDone(user, deed, next) || this.#isDone(user, deed, other)) return undefined;
    const entry = this.db.get<Required<Amount>>(
      "SELECT amount, bonus FROM wallet_entries WHERE user = ? AND deed = ? AND kind = 'hold'",
      user,
      deed,
    );
    return entry && { amount: entry.amount / 100, bonus: entry.bonus / 100 };
  }

  #isDone(user: number, deed: string, kind: Kind): boolean {
    return !!this.db.get(
      "SELECT 1 FROM wallet_entries WHERE user = ? AND deed = ? AND kind = ?",
      user,
      deed,
      kind,
    );
  }

  #read(user: number): Change {
    const none = { regular: 0, bonus: 0, frozen: 0, frozenBonus: 0 };
    return (
      this.db.get<Change>("SELECT regular, bonus, frozen, frozenBonus FROM wallets WHERE user = ?", user) ??
      none
    );
  }
}

function split({ amount, bonus = 0 }: Amount): { regular: number; bonus: number } {
  const whole = Math.round(amount * 100);
  const part = Math.round(bonus * 100);
  if (!(part >= 0 && whole >= part)) throw new Error(`No amount to move: ${amount}, ${bonus} of it bonus`);
  return { regular: whole - part, bonus: part };
}
