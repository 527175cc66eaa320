import { cp } from "node:fs/promises";
import path from "node:path";
import type { Core } from "../core/core";
import { hashPassword } from "../core/passwords";
import { type PersonKey, people } from "./people";

export const demoPassword = "selvara";

/** The accounts that `npm start` prints: one in each language. */
export const demoAccounts = people.slice(0, 3).map(({ profile }) => profile);

export interface DemoPeople {
  id: (key: PersonKey) => number;
  /** A time in the past. */
  ago: (minutes: number) => number;
}

/** One feature's share of the past. Its pictures lie in the folder "pictures" and are served as "/uploads/NAME". */
export type DemoPart = (people: DemoPeople) => void;

/** A dozen people with a past that every feature adds to. */
export async function community({ accounts, clock, db, demo, uploads, wallet }: Core) {
  await cp(path.join(__dirname, "pictures"), uploads.folder, { recursive: true });
  const password = await hashPassword(demoPassword);
  const ago = (minutes: number) => clock.now() - minutes * 60_000;
  const day = 24 * 60;

  db.transact(() => {
    const ids = new Map(people.map(({ key, profile }) => [key, accounts.create(profile, password).ID]));
    const id = (key: PersonKey) => ids.get(key) as number;
    for (const { key, away } of people) {
      accounts.saw(id(key), ago(away));
      const gift = { deed: "welcome", description: "Welcome to Selvara", amount: 108, bonus: 108 };
      wallet.credit(id(key), { ...gift, at: ago(30 * day) }, "bonus");
      wallet.credit(id(key), { deed: "start", description: "Top-up", amount: 1500, at: ago(9 * day) });
    }
    for (const tell of demo) tell({ id, ago });
  });
}
