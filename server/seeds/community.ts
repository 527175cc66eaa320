import { cp } from "node:fs/promises";
import path from "node:path";
import type { Core } from "../core/core";
import { hashPassword } from "../core/passwords";
import { type PersonKey, people } from "./people";

export const demoPassword = "selvara";

/** The accounts that `npm start` prints: one for each language. */
export const demoAccounts = people.slice(0, 3).map(({ profile }) => profile);

export interface DemoPeople {
  id: (key: PersonKey) => number;
  /** Converts to a timestamp in the past. */
  ago: (minutes: number) => number;
}

/** A feature's demo data. Its pictures are in the folder "pictures" and are served as "/uploads/NAME". */
export type DemoPart = (people: DemoPeople) => void;

const day = 24 * 60;

/** Creates the demo community: a dozen users, then the features' demo data. */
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
  await addDemoData(core);
}

/**
 * Adds each feature's demo data once, also to communities that are older than the feature. Users may have changed
 * anything since then: the data must not cost them money, and a part that fails is skipped.
 */
export async function addDemoData(core: Core) {
  const { accounts, db, demo, uploads, wallet } = core;
  db.exec("CREATE TABLE IF NOT EXISTS told_parts (name TEXT PRIMARY KEY) WITHOUT ROWID");
  const newParts = [...demo].filter(([name]) => !db.get("SELECT 1 FROM told_parts WHERE name = ?", name));
  const ids = new Map(people.map(({ key, profile }) => [key, accounts.findByEmail(profile.email)?.user.ID]));
  const isComplete = ![...ids.values()].includes(undefined);
  if (newParts.length === 0 || !isComplete) return;

  await cp(path.join(__dirname, "pictures"), uploads.folder, { recursive: true });
  const isOlder = newParts.length < demo.size;
  for (const [name, addPart] of newParts) {
    const work = () => addPart({ id: (key) => ids.get(key) as number, ago: readAgo(core) });
    try {
      db.transact(() => {
        if (isOlder) wallet.withTopUps(work);
        else work();
        db.insert("told_parts", { name });
      });
    } catch (error) {
      console.error(`Adding the demo data of "${name}" failed:`, error);
    }
  }
}

function readAgo({ clock }: Core): DemoPeople["ago"] {
  return (minutes) => clock.now() - minutes * 60_000;
}
