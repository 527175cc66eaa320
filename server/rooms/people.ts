/*
 * Decides who gets into a room, who leaves it and who helps to run it. There are three ways in:
 * joining a public room, following a link with a token, and being invited by a friend who runs the
 * room. Each route checks the caller's role through rooms before it changes anything, and rooms
 * keeps the memberships, while only the link tokens are stored here.
 */
import { randomBytes } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { RoomMember } from "features/rooms";
import { findAdTalk } from "../ads/adRooms";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import { siteOf } from "../web";

/**
 * In milliseconds, 30 days.
 */
const validFor = 30 * 24 * 3_600_000;

/** Members and invitations. */
export function people(api: FastifyInstance, core: Core) {
  const { accounts, clock, db, rooms, settings } = core;
  // Tokens disappear together with their room. The index serves the search for a room's link that
  // is still valid.
  db.exec(`
    CREATE TABLE IF NOT EXISTS room_invites (
      token TEXT PRIMARY KEY,
      room INTEGER NOT NULL REFERENCES rooms ON DELETE CASCADE,
      until INTEGER NOT NULL
    ) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS invites_of_room ON room_invites (room, until);
  `);

  api.get("/rooms/:id/members", async ({ user, input }): Promise<RoomMember[]> => {
    const id = input.id("id");
    rooms.check(id, user.ID);
    // Rooms that don't belong to an ad give nothing here, and then all members are shown.
    const { author, isUnnamed } = findAdTalk(core, id) ?? {};
    // Hides the author of an unnamed ad from the others, though authors still see themselves.
    const isShown = (member: number) => !isUnnamed || member !== author || member === user.ID;
    const members = rooms.membersOf(id).filter((member) => isShown(member.user));
    return members.map((member) => ({ user: { ID: member.user }, role: member.role }));
  });

  api.post("/rooms/:id/join", async ({ user, input }) => {
    const { ID, isPublic } = rooms.get(input.id("id"));
    if (isPublic) rooms.enter(ID, user.ID);
    // Lets members of a private room pass and refuses everybody else, since nobody was entered
    // above.
    rooms.check(ID, user.ID);
    return { ok: true };
  });

  api.post("/rooms/join-by-token", async ({ user, input }) => {
    const sql = "SELECT room FROM room_invites WHERE token = ? AND until > ?";
    const invite = db.get<{ room: number }>(sql, input.text("token", 100), clock.now());
    if (!invite) throw new Refusal(404, "This invitation is not valid any more");
    // Uses enter and not admit: people who were removed can't come back by link, and members keep
    // their role.
    rooms.enter(invite.room, user.ID);
    return { roomId: invite.room, roomName: rooms.get(invite.room).name };
  });

  api.post("/rooms/:id/invite-link", async (request) => {
    const id = request.input.id("id");
    rooms.check(id, request.user.ID, ["owner", "admin"]);
    const token = findToken(id);
    return { inviteLink: `${siteOf(request, settings)}/rooms/join/${token}`, inviteToken: token };
  });

  api.post("/rooms/invite", async ({ user, input }) => {
    const [room, friend] = [input.id("roomId"), accounts.get(input.id("userId")).ID];
    rooms.check(room, user.ID, ["owner", "admin"]);
    if (!db.get("SELECT 1 FROM friendships WHERE user = ? AND friend = ?", user.ID, friend))
      throw new Refusal(403, "Only friends can be invited");
    // An invitation by hand does admit somebody who was removed earlier. A falsy result means that
    // the person is a member already.
    if (!rooms.admit(room, friend)) throw new Refusal(409, "This person is in the room already");
    return { ok: true };
  });

  api.post("/rooms/remove", async ({ user, input }) => {
    const [room, member] = [input.id("roomId"), input.id("userId")];
    const mine = rooms.check(room, user.ID, ["owner", "admin"]);
    const theirs = rooms.roleOf(room, member);
    // The owner can't be removed by anybody, and admins can't remove each other or themselves.
    // Only the owner removes admins.
    if (theirs === "owner" || (theirs === "admin" && mine === "admin"))
      throw new Refusal(403, "You may not do this in this room");
    rooms.dismiss(room, member);
    return { ok: true };
  });

  api.post("/rooms/role", async ({ user, input }) => {
    const [room, member] = [input.id("roomId"), input.id("userId")];
    rooms.check(room, user.ID, ["owner"]);
    // The check also refuses people who aren't in the room. Owners can't turn themselves into
    // admins, which would leave the room without an owner.
    if (rooms.check(room, member) === "owner") throw new Refusal(403, "You may not do this in this room");
    rooms.setRole(room, member, input.choice("role", ["admin"]));
    return { ok: true };
  });

  /** Reuses the room's link while it is valid for long enough, so that all guests get the same one. */
  function findToken(room: number): string {
    const now = clock.now();
    const sql = "SELECT token FROM room_invites WHERE room = ? AND until > ?";
    // Asks for more than 15 days of remaining validity. A link made on day 0 is given out again on
    // day 14, but on day 16 a new one is made, and the old one works until day 30.
    const known = db.get<{ token: string }>(sql, room, now + validFor / 2);
    if (known) return known.token;
    // Twelve bytes become 16 characters that need no escaping in a URL.
    const token = randomBytes(12).toString("base64url");
    // Clears expired links of all rooms, so the table doesn't grow with every month.
    db.run("DELETE FROM room_invites WHERE until <= ?", now);
    db.insert("room_invites", { token, room, until: now + validFor });
    return token;
  }
}
