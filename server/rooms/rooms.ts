/*
 * Registers the HTTP routes for listing, creating, reading and changing rooms, and ties rooms to
 * the demo data, the "farewell" event and the reading notices. A route for an existing room first
 * passes `rooms.check` with the caller's ID, and only then reads or writes. The three routes that
 * alter a room end in `change`, which stores the values, tells the members and removes a replaced
 * picture.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { ListedRoom, Room } from "features/rooms";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import type { StoredRoom } from "../core/rooms";
import { addPastRooms } from "./pastRooms";
import { people } from "./people";
import { readingNotices } from "./readingNotices";
import { readNewRoom, readPicture, readPosition, readSettings } from "./settings";
import { summarise } from "./summary";
import { RoomTalk } from "./talk";
import { video } from "./video";

const megabytes = 10;

/** Creating, joining and changing rooms. Their messages are sent through the same routes as all others. */
export function rooms(api: FastifyInstance, core: Core) {
  const { clock, db, demo, events, live, rooms, secrets, uploads } = core;
  const talk = new RoomTalk(core);
  const planReading = readingNotices(core);
  demo.set("rooms", (community) => {
    for (const room of addPastRooms(core, talk, community)) planReading(room);
  });
  events.on("farewell", (owner) => rooms.handOver(owner));
  // The column named `id` holds the room's ID, not the message's. Public rooms are left out.
  secrets.push(
    "SELECT room AS id, content FROM room_messages JOIN rooms ON rooms.id = room WHERE NOT isPublic",
  );
  people(api, core);
  video(api, core);

  api.get("/rooms", async ({ user }): Promise<ListedRoom[]> => {
    // Sorts by latest activity: a room created at 500 whose last message is from 900 counts as
    // 900. Without messages the subquery is NULL, and SQLite's `max` with two arguments would then
    // be NULL too, hence the 0.
    const found = rooms.listFor(
      user.ID,
      "max(createdAt, coalesce((SELECT max(createdAt) FROM room_messages WHERE room = rooms.id), 0)) DESC, id",
    );
    return found.map(({ ID, name, description, imageUrl, isPublic, createdAt }) => {
      const myRole = rooms.roleOf(ID, user.ID);
      const shown = { ID, name, description, imageUrl, isPublic, myRole, CreatedAt: clock.stamp(createdAt) };
      const isMember = myRole !== undefined;
      return { ...shown, isMember, canJoin: isPublic && !isMember, membersCount: rooms.membersOf(ID).length };
    });
  });

  api.post("/rooms", async ({ user, input, language }) => {
    // The books exist in Russian and English.
    const settings = { ...readNewRoom(input), language: language === "ru" ? "ru" : "en" };
    return db.transact(() => {
      const { ID } = rooms.create({ ...settings, owner: user.ID });
      planReading(ID);
      return { ID };
    });
  });

  api.get("/rooms/:id", async ({ user, input }): Promise<Room> => {
    const id = input.id("id");
    const myRole = rooms.check(id, user.ID);
    const { createdAt, ...room } = rooms.get(id);
    return { ...room, myRole, meetingLink: rooms.findLink(id, user.ID) };
  });

  // Any member may turn the page, but only the owner may change the picture.
  api.put("/rooms/:id", async ({ user, input }) => {
    const id = input.id("id");
    // The demand for the owner's role depends on the field being there, not on whether the picture
    // differs from the current one.
    rooms.check(id, user.ID, input.has("imageUrl") ? ["owner"] : undefined);
    await change(id, user, { ...readPosition(input), ...readPicture(input, rooms.get(id)) });
    return { ok: true };
  });

  api.put("/rooms/:id/settings", async ({ user, input }) => {
    const id = input.id("id");
    rooms.check(id, user.ID, ["owner"]);
    await change(id, user, readSettings(input, rooms.get(id)));
    // Must follow the change, because it gets only the ID and not the new settings.
    planReading(id);
    return { ok: true };
  });

  api.post("/rooms/:id/image", async (request) => {
    const id = request.input.id("id");
    // Comes before the upload is received, so that a refused caller leaves no file behind.
    rooms.check(id, request.user.ID, ["owner"]);
    const { url } = await uploads.receive(request, "image", images, megabytes);
    await change(id, request.user, { imageUrl: url });
    return { imageUrl: url };
  });

  api.get("/rooms/:id/summary", async ({ user, input, language }) => {
    const id = input.id("id");
    rooms.check(id, user.ID);
    return { summary: await summarise(core, talk.read(id, language, { limit: 50 }).items, language) };
  });

  // Reads the old picture's URL first, since the update overwrites it. Members are told before the
  // old file is removed, so a slow removal doesn't hold up their notice. Changes without a
  // picture, or with the same one, remove nothing.
  async function change(id: number, user: User, changes: Partial<StoredRoom>) {
    const { imageUrl } = rooms.get(id);
    rooms.update(id, changes);
    for (const member of rooms.membersOf(id)) live.send(member.user, { type: "room_changed", roomId: id });
    if (changes.imageUrl !== undefined && changes.imageUrl !== imageUrl)
      await uploads.remove(imageUrl, user.ID);
  }
}
