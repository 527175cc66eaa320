import { cp } from "node:fs/promises";
import path from "node:path";
import type { Core } from "../core/core";
import { hashPassword } from "../core/passwords";
import { askForFriendship, befriend, block } from "../friends";
import { addMessage, openTicket } from "../support/tickets";
import { type PersonKey, people } from "./people";
import { type Talk, talks } from "./talks";

export const demoPassword = "selvara";

/** The accounts that `npm start` prints: one in each language. */
export const demoAccounts = people.slice(0, 3).map(({ profile }) => profile);

type Pair = [PersonKey, PersonKey];

const friendships: Pair[] = [
  ["vera", "arjun"],
  ["vera", "grace"],
  ["vera", "maria"],
  ["vera", "mikhail"],
  ["vera", "anna"],
  ["arjun", "grace"],
  ["arjun", "sanjay"],
  ["arjun", "priya"],
  ["arjun", "leela"],
  ["grace", "emily"],
  ["grace", "sanjay"],
  ["priya", "leela"],
  ["ilya", "mikhail"],
];
const requests: Pair[] = [
  ["ilya", "vera"],
  ["sanjay", "vera"],
  ["rohan", "arjun"],
  ["priya", "grace"],
];
const blocks: Pair[] = [["vera", "daniel"]];

/** The demo community with a past: friends, requests, a block, gifts, and talks with the support desk. */
export async function community(core: Core) {
  const { accounts, clock, db, uploads, wallet } = core;
  await cp(path.join(__dirname, "portraits"), uploads.folder, { recursive: true });
  const password = await hashPassword(demoPassword);
  const ago = (minutes: number) => clock.now() - minutes * 60_000;

  db.transact(() => {
    const ids = new Map(people.map(({ key, profile }) => [key, accounts.create(profile, password).ID]));
    const id = (key: PersonKey) => ids.get(key) as number;

    for (const { key, away } of people) {
      accounts.saw(id(key), ago(away));
      const gift = { deed: "welcome", description: "Welcome to Selvara", amount: 108, bonus: 108 };
      wallet.credit(id(key), { ...gift, at: ago(30 * 24 * 60) }, "bonus");
      wallet.credit(id(key), { deed: "start", description: "Top-up", amount: 1500, at: ago(9 * 24 * 60) });
    }
    for (const [one, other] of friendships) befriend(db, id(one), id(other));
    for (const [sender, receiver] of requests) askForFriendship(db, id(sender), id(receiver));
    for (const [user, blocked] of blocks) block(db, id(user), id(blocked));
    for (const talk of talks) retell(talk, id(talk.user), talk.preacher && id(talk.preacher));
  });

  function retell({ subject, language, messages, hoursAgo }: Talk, user: number, preacher?: number) {
    const ticket = { user, preacher, subject, language, entryPoint: "portal", details: {} };
    const opened = ago(hoursAgo * 60);
    const id = openTicket(core, ticket, opened);
    messages.forEach((text, index) => {
      addMessage(core, id, { text, isAnswer: index % 2 === 1 }, opened + index * 600_000);
    });
  }
}
