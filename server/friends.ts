import type { Contact } from "core/directory/contact";
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import { refuseOthers } from "./core/callers";
import type { Core } from "./core/core";
import type { Database } from "./core/database";
import type { Input } from "./core/input";
import { Refusal } from "./core/refusal";
import type { PersonKey } from "./seeds/people";

/** SQL conditions on `users`, where ?1 is the person who looks. */
export const areFriends = "id IN (SELECT friend FROM friendships WHERE user = ?1)";
export const areBlocked = "id IN (SELECT blocked FROM blocks WHERE user = ?1)";

export function friends(api: FastifyInstance, { accounts, contacts, db, demo }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS friend_requests (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      sender INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      receiver INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      UNIQUE (sender, receiver)
    );
    CREATE TABLE IF NOT EXISTS friendships (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      friend INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (user, friend)
    ) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS blocks (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      blocked INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (user, blocked)
    ) WITHOUT ROWID;
  `);

  demo.set("friends", ({ id }) => {
    for (const [one, other] of demoFriends) befriend(db, id(one), id(other));
    for (const [sender, receiver] of demoRequests) askForFriendship(db, id(sender), id(receiver));
    block(db, id("vera"), id("daniel"));
  });

  api.get("/friends", async ({ user }): Promise<Contact[]> => contacts.list(areFriends, [user.ID]));

  api.get("/blocks", async ({ user }): Promise<Contact[]> => contacts.list(areBlocked, [user.ID]));

  api.post("/friends/request", async ({ user, input }) => {
    const receiver = readOther(user, input, "receiverId");
    return { id: db.transact(() => askForFriendship(db, user.ID, receiver)) };
  });

  api.post("/friends/remove", async ({ user, input }) => {
    const friend = readOther(user, input, "friendId");
    db.run("DELETE FROM friendships WHERE (user, friend) IN (VALUES (?1, ?2), (?2, ?1))", user.ID, friend);
    return { ok: true };
  });

  api.post("/blocks/add", async ({ user, input }) => {
    block(db, user.ID, readOther(user, input, "blockedId"));
    return { ok: true };
  });

  api.post("/blocks/remove", async ({ user, input }) => {
    db.run("DELETE FROM blocks WHERE user = ? AND blocked = ?", user.ID, readOther(user, input, "blockedId"));
    return { ok: true };
  });

  /** The other person of a call that may also name the caller, as `userId`. */
  function readOther(user: User, input: Input, field: string): number {
    refuseOthers(user, input, "userId");
    const other = input.id(field);
    if (other === user.ID) throw new Refusal(400, "You can't do this with yourself");
    return accounts.get(other).ID;
  }
}

const demoFriends: [PersonKey, PersonKey][] = [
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
const demoRequests: [PersonKey, PersonKey][] = [
  ["ilya", "vera"],
  ["sanjay", "vera"],
  ["rohan", "arjun"],
  ["priya", "grace"],
];

/** Gives the id of the request. Two people who ask each other are friends at once. */
function askForFriendship(db: Database, sender: number, receiver: number): number {
  const isBlocked = db.get("SELECT 1 FROM blocks WHERE user = ? AND blocked = ?", receiver, sender);
  if (isBlocked) throw new Refusal(403, "This person can't be reached");
  const isFriend = db.get("SELECT 1 FROM friendships WHERE user = ? AND friend = ?", sender, receiver);
  if (isFriend) throw new Refusal(409, "You are friends already");

  const find = "SELECT id FROM friend_requests WHERE sender = ? AND receiver = ?";
  const theirs = db.get<{ id: number }>(find, receiver, sender);
  if (theirs) {
    befriend(db, sender, receiver);
    return theirs.id;
  }
  const earlier = db.get<{ id: number }>(find, sender, receiver);
  return (
    earlier?.id ?? db.run("INSERT INTO friend_requests (sender, receiver) VALUES (?, ?)", sender, receiver).id
  );
}

function befriend(db: Database, one: number, other: number) {
  db.run("DELETE FROM friend_requests WHERE (sender, receiver) IN (VALUES (?1, ?2), (?2, ?1))", one, other);
  db.run("INSERT OR IGNORE INTO friendships (user, friend) VALUES (?1, ?2), (?2, ?1)", one, other);
}

function block(db: Database, user: number, blocked: number) {
  db.run("INSERT OR IGNORE INTO blocks (user, blocked) VALUES (?, ?)", user, blocked);
}
