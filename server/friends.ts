/*
 * Keeps friend requests, friendships and blocks in the database and serves the routes that read
 * and change them. A request is one row with a direction; accepting it, or asking back, replaces
 * it with a friendship of two mirrored rows, so either user's friends are found by `user` alone. A
 * block is a single row that points one way and removes requests and friendship. The writing
 * routes first identify the other user or the caller's own request, then change rows, and except
 * for unblocking emit an event. Demo data uses the same helpers, without pushes or events.
 */
import type { Contact } from "core/directory/contact";
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { FriendRequest } from "features/friends";
import { nameOf } from "./core/accounts";
import { refuseOthers } from "./core/callers";
import type { Core } from "./core/core";
import type { Database } from "./core/database";
import type { Input } from "./core/input";
import { Refusal } from "./core/refusal";
import type { PersonKey } from "./seeds/people";

/** SQL conditions on `users`. ?1 is the viewer. */
export const areFriends = "id IN (SELECT friend FROM friendships WHERE user = ?1)";
/**
 * Covers those whom the viewer has blocked, not those who have blocked the viewer.
 */
export const areBlocked = "id IN (SELECT blocked FROM blocks WHERE user = ?1)";

const week = 7 * 24 * 3_600_000;

export function friends(api: FastifyInstance, core: Core) {
  const { accounts, clock, contacts, db, demo, people, pushes, events } = core;
  // UNIQUE stops a second request in the same direction only. A request in the opposite direction
  // is caught by askForFriendship, which turns the pair into friends.
  db.exec(`
    CREATE TABLE IF NOT EXISTS friendship_requests (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      sender INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      receiver INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      createdAt INTEGER NOT NULL,
      UNIQUE (sender, receiver)
    );
    CREATE TABLE IF NOT EXISTS friendships (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      friend INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (user, friend)
    ) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS friendship_rings (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      friend INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (user, friend)
    ) WITHOUT ROWID;
  `);
  // Rows written before this column existed get 0, which counts as long expired, so the next
  // friend request clears them.
  db.addColumn("friendship_rings", "rangAt INTEGER NOT NULL DEFAULT 0");

  // Ages in `demoRequests` are turned into times by `ago`. Telling this part again is harmless to
  // unchanged rows, but a demo request between users who have since become friends throws the 409.
  demo.set("friends", ({ id, ago }) => {
    for (const [one, other] of demoFriends) befriend(db, id(one), id(other));
    for (const [sender, receiver, age] of demoRequests)
      askForFriendship(db, id(sender), id(receiver), ago(age));
    block(db, id("vera"), id("daniel"));
  });

  api.get("/friends", async ({ user }): Promise<Contact[]> => contacts.list(user.ID, areFriends));

  api.get("/blocks", async ({ user }): Promise<Contact[]> => contacts.list(user.ID, areBlocked));

  api.post("/friends/request", async ({ user, input }) => {
    const receiver = readOther(user, input, "receiverId");
    // The tests expect a 403 from this route when either of the two has blocked the other.
    people.checkReach(user.ID, receiver);
    // Asking may delete a request and insert a friendship, so both happen in one transaction or
    // not at all.
    const { id, isNew } = db.transact(() => askForFriendship(db, user.ID, receiver, clock.now()));
    // A withdrawn and repeated request sends no second push within a week.
    const now = clock.now();
    // Expired rings must go before the insert, or they would silence the push for good. A ring
    // from day 0 makes the insert on day 3 change nothing, so `changes` is 0 and no push goes out;
    // on day 7 it is deleted first and the insert counts again.
    db.run("DELETE FROM friendship_rings WHERE rangAt <= ?", now - week);
    const ring = "INSERT OR IGNORE INTO friendship_rings (user, friend, rangAt) VALUES (?, ?, ?)";
    // For a repeated request or one that made friends at once, `isNew` is missing and no ring is
    // written.
    const isFirst = isNew && db.run(ring, user.ID, receiver, now).changes > 0;
    if (isFirst) tellOfRequest(user, receiver, id);
    events.emit("friendship", user.ID, receiver);
    return { id };
  });

  api.get("/friends/requests", async ({ user }): Promise<FriendRequest[]> => {
    // The id settles the order of requests made in the same millisecond.
    const requests = db.all<Request>(
      "SELECT * FROM friendship_requests WHERE receiver = ? ORDER BY createdAt, id",
      user.ID,
    );
    return requests.map(({ id, sender, createdAt }) => {
      // The defaults turn missing fields into empty strings, so the response has them in any case.
      const { avatarUrl = "", city = "", country = "", ...profile } = accounts.get(sender);
      const senderName = nameOf(profile);
      return {
        id,
        senderId: sender,
        senderName,
        avatarUrl,
        city,
        country,
        createdAt: clock.stamp(createdAt),
      };
    });
  });

  api.post("/friends/request/accept", async ({ user, input }) => {
    // takeRequest deletes the request before the friendship exists. The transaction brings it back
    // if befriend fails.
    const { sender } = db.transact(() => {
      const request = takeRequest("receiver", user, input);
      befriend(db, request.sender, user.ID);
      return request;
    });
    events.emit("friendship", sender, user.ID);
    return { ok: true };
  });

  api.post("/friends/request/reject", async ({ user, input }) => {
    // The ring stays, so a declined sender who asks again within the week causes no second push.
    const { sender } = takeRequest("receiver", user, input);
    events.emit("friendship", sender, user.ID);
    return { ok: true };
  });

  api.post("/friends/request/cancel", async ({ user, input }) => {
    const { receiver } = takeRequest("sender", user, input);
    events.emit("friendship", user.ID, receiver);
    return { ok: true };
  });

  api.post("/friends/remove", async ({ user, input }) => {
    const friend = readOther(user, input, "friendId");
    // Succeeds as well when the two aren't friends: there is simply nothing to delete.
    unfriend(db, user.ID, friend);
    events.emit("friendship", user.ID, friend);
    return { ok: true };
  });

  api.post("/blocks/add", async ({ user, input }) => {
    const blocked = readOther(user, input, "blockedId");
    db.transact(() => {
      block(db, user.ID, blocked);
      // This event goes out before the transaction ends, the one below only after it has
      // succeeded.
      events.emit("block", user.ID, blocked);
    });
    events.emit("friendship", user.ID, blocked);
    return { ok: true };
  });

  api.post("/blocks/remove", async ({ user, input }) => {
    // Removes the caller's own block only. One in the other direction stays, and a former
    // friendship doesn't come back.
    db.run("DELETE FROM blocks WHERE user = ? AND blocked = ?", user.ID, readOther(user, input, "blockedId"));
    return { ok: true };
  });

  /** Deletes a friend request that the user has received or sent, and returns it. */
  function takeRequest(side: "receiver" | "sender", user: User, input: Input): Request {
    // `side` becomes a column name in the SQL, which can't be a bound parameter; its type allows
    // just two words. Matching it against the caller gives someone else's request the same 404 as
    // an unknown id.
    const request = db.get<Request>(
      `SELECT * FROM friendship_requests WHERE id = ? AND ${side} = ?`,
      input.id("requestId"),
      user.ID,
    );
    if (!request) throw new Refusal(404, "This request is no longer available");
    db.run("DELETE FROM friendship_requests WHERE id = ?", request.id);
    return request;
  }

  // Passes a function instead of finished texts, so that the words can follow the receiver's
  // language. The ids in `data` are sent as strings.
  function tellOfRequest(sender: User, receiver: number, requestId: number) {
    const name = nameOf(sender);
    pushes.send(receiver, (say) => ({
      notification: {
        title: say("New friend request"),
        body: say("{name} wants to add you as a friend", { name }),
      },
      data: {
        type: "friend_request",
        requestId: String(requestId),
        senderId: String(sender.ID),
        senderName: name,
      },
    }));
  }

  /** Reads the id of the other user. The request may also name the caller, as `userId`. */
  function readOther(user: User, input: Input, field: string): number {
    refuseOthers(user, input, "userId");
    const other = input.id(field);
    if (other === user.ID) throw new Refusal(400, "You can't do this with yourself");
    // The lookup makes an unknown id fail here, before any row is written.
    return accounts.get(other).ID;
  }
}

/**
 * A row of `friendship_requests`, with `createdAt` in milliseconds. Within this module the name
 * hides the global `Request` of the fetch API.
 */
interface Request {
  id: number;
  sender: number;
  receiver: number;
  createdAt: number;
}

/**
 * Each pair is listed once, as befriend writes both directions. A test counts on Vera having five
 * friends.
 */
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
/**
 * A pair that is also in `demoFriends` would throw, and the same pair in both directions would
 * become friends.
 */
const demoRequests: [sender: PersonKey, receiver: PersonKey, age: number][] = [
  ["ilya", "vera", 300],
  ["sanjay", "vera", 90],
  ["rohan", "arjun", 1500],
  ["priya", "grace", 40],
];

/** If the other user has already sent a request, both become friends at once. */
function askForFriendship(
  db: Database,
  sender: number,
  receiver: number,
  now: number,
): { id: number; isNew?: true } {
  // One direction is enough to check, because friendships are written and deleted in pairs.
  const isFriend = db.get("SELECT 1 FROM friendships WHERE user = ? AND friend = ?", sender, receiver);
  if (isFriend) throw new Refusal(409, "You are friends already");

  const find = "SELECT id FROM friendship_requests WHERE sender = ? AND receiver = ?";
  const theirs = db.get<{ id: number }>(find, receiver, sender);
  if (theirs) {
    // This deletes the request whose id is returned next. The id then only tells the caller which
    // request was fulfilled.
    befriend(db, sender, receiver);
    return theirs;
  }
  const earlier = db.get<{ id: number }>(find, sender, receiver);
  // The waiting request keeps its first `createdAt`, so asking again doesn't move it in the
  // receiver's list.
  if (earlier) return earlier;
  const { id } = db.insert("friendship_requests", { sender, receiver, createdAt: now });
  return { id, isNew: true };
}

/**
 * Clears requests in both directions, so none is left waiting between friends. Clearing the rings
 * lets a new request notify at once if the friendship ends within the week.
 */
export function befriend(db: Database, one: number, other: number) {
  forgetRequests(db, one, other);
  db.run("DELETE FROM friendship_rings WHERE (user, friend) IN (VALUES (?1, ?2), (?2, ?1))", one, other);
  db.run("INSERT OR IGNORE INTO friendships (user, friend) VALUES (?1, ?2), (?2, ?1)", one, other);
}

function unfriend(db: Database, one: number, other: number) {
  // For 3 and 8 this deletes the rows (3, 8) and (8, 3), so the order of the arguments doesn't
  // matter.
  db.run("DELETE FROM friendships WHERE (user, friend) IN (VALUES (?1, ?2), (?2, ?1))", one, other);
}

/**
 * Leaves the rings alone, so blocking and unblocking someone doesn't earn them another push within
 * the week.
 */
function block(db: Database, user: number, blocked: number) {
  forgetRequests(db, user, blocked);
  unfriend(db, user, blocked);
  db.run("INSERT OR IGNORE INTO blocks (user, blocked) VALUES (?, ?)", user, blocked);
}

function forgetRequests(db: Database, one: number, other: number) {
  db.run(
    "DELETE FROM friendship_requests WHERE (sender, receiver) IN (VALUES (?1, ?2), (?2, ?1))",
    one,
    other,
  );
}
