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

const day = 24 * 60;

/** A dozen people with a past that every feature adds to. */
export async function community(core: Core) {
  const { accounts, db, wallet } = core;
  const password = await hashPassword(demoPassword);
  const ago = readAgo(core);
  db.transact(() => {
    for (const { profile, away } of people) {
      const { ID } = accounts.create(profile, password);
      accounts.saw(ID, ago(away));
      const gift = { deed: "welcome", description: "Welcome to Selvara", amount: 108, bonus: 108 } as const;
      wallet.credit(ID, { ...gift, at: ago(91 * day) }, "bonus");
      wallet.credit(ID, { deed: "start", description: "Top-up", amount: 1500, at: ago(90 * day) });
    }
  });
  await tellPast(core);
}

/**
 * Each part is told once, also to a community that is older than the feature. People may have done anything since: it
 * costs them nothing, and a part that doesn't fit any more leaves the others and the server standing.
 */
export async function tellPast(core: Core) {
  const { accounts, db, demo, uploads, wallet } = core;
  db.exec("CREATE TABLE IF NOT EXISTS told_parts (name TEXT PRIMARY KEY) WITHOUT ROWID");
  const untold = [...demo].filter(([name]) => !db.get("SELECT 1 FROM told_parts WHERE name = ?", name));
  const ids = new Map(people.map(({ key, profile }) => [key, accounts.findByEmail(profile.email)?.user.ID]));
  const isComplete = ![...ids.values()].includes(undefined);
  if (untold.length === 0 || !isComplete) return;

  await cp(path.join(__dirname, "pictures"), uploads.folder, { recursive: true });
  const isOlder = untold.length < demo.size;
  for (const [name, tell] of untold) {
    const work = () => tell({ id: (key) => ids.get(key) as number, ago: readAgo(core) });
    try {
      db.transact(() => {
        if (isOlder) wallet.treat(work);
        else work();
        db.insert("told_parts", { name });
      });
    } catch (error) {
      console.error(`The demo community goes without "${name}":`, error);
    }
  }
}

function readAgo({ clock }: Core): DemoPeople["ago"] {
  return (minutes) => clock.now() - minutes * 60_000;
}
