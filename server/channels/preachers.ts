/*
 * Registers the routes for a preacher's profile, statistics and roadmap, all tied to a channel.
 * Reading the profile or roadmap goes through channels.get, while changes and statistics demand a
 * team role through channels.check. Profiles and the details of roadmap points are kept as JSON
 * texts; a point's status and position have their own columns, because queries filter, sort and
 * update by them. Status changes run through one shared function, which keeps a single current
 * point per channel.
 */
import type { FastifyInstance } from "fastify";
import type { PreacherAnalytics, PreacherProfile, RoadmapPoint } from "features/channels";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { readZone } from "../core/zone";
import { isSeminar } from "../services/offers";
import type { Channels, TeamRole } from "./channelStore";

/**
 * The roles that may change the profile and the roadmap; the statistics admit fewer.
 */
const team: TeamRole[] = ["owner", "admin", "editor"];

/** Participants of seminars. Other bookings don't count as a preacher's work. */
const registrations = `(
  SELECT provider, client FROM bookings JOIN services ON services.id = service
  WHERE bookings.status <> 'cancelled' AND ${isSeminar}
)`;

interface StoredPoint {
  id: number;
  status: RoadmapPoint["status"];
  /**
   * JSON text of a Point. Id and status are kept outside it, and the map link is derived on
   * reading.
   */
  point: string;
}

type Point = Omit<RoadmapPoint, "id" | "status" | "mapUrl">;

/** Preachers' profiles, journeys and statistics. */
export function preachers(api: FastifyInstance, { clock, db }: Core, channels: Channels) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS preacher_profiles (
      channel INTEGER PRIMARY KEY REFERENCES channels ON DELETE CASCADE,
      profile TEXT NOT NULL
    );
    CREATE TABLE IF NOT EXISTS roadmap_points (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
      status TEXT NOT NULL,
      position INTEGER NOT NULL,
      point TEXT NOT NULL
    );
    CREATE INDEX IF NOT EXISTS points_of_channel ON roadmap_points (channel, position);
  `);

  api.get("/channels/:id/preacher-profile", async ({ user, input }): Promise<PreacherProfile> => {
    const { id } = channels.get(input.id("id"), user.ID);
    const row = db.get<{ profile: string }>("SELECT profile FROM preacher_profiles WHERE channel = ?", id);
    if (!row) throw new Refusal(404, "Nobody has written about this preacher yet");
    return JSON.parse(row.profile);
  });

  api.put("/channels/:id/preacher-profile", async ({ user, input }) => {
    const { id } = channels.check(input.id("id"), user.ID, team);
    // The stored profile is replaced as a whole, so a field that the request omits is not kept
    // from the previous one.
    const profile = JSON.stringify(readProfile(input));
    db.run("INSERT OR REPLACE INTO preacher_profiles (channel, profile) VALUES (?, ?)", id, profile);
    return { ok: true };
  });

  api.get("/channels/:id/preacher-analytics", async ({ user, input }): Promise<PreacherAnalytics> => {
    // Editors are not admitted here. The owner is needed because seminars belong to a user, not to
    // a channel: someone who owns two channels sees the same registrations in both.
    const { id, owner } = channels.check(input.id("id"), user.ID, ["owner", "admin"]);
    // Sums over no rows are null in SQL, hence the coalesce. Watch time is added up before the
    // division: three guests with 40,000 each give 120,000 / 60000 = 2 minutes, whereas dividing
    // each one first could lose them all to rounding.
    const sums = db.get<Omit<PreacherAnalytics, "activeCities">>(
      `SELECT (SELECT coalesce(sum(views), 0) FROM channel_posts WHERE channel = ?1) AS totalLectureViews,
              (SELECT count(*) FROM ${registrations} WHERE provider = ?2) AS seminarRegistrations,
              (SELECT count(*) FROM lives WHERE channel = ?1 AND startedAt IS NOT NULL) AS liveSessionsTotal,
              count(DISTINCT user) AS liveUniqueViewersTotal,
              coalesce(sum(watched), 0) / 60000 AS liveWatchMinutesTotal
       FROM live_guests JOIN lives ON lives.id = live WHERE channel = ?1`,
      id,
      owner,
    );
    // Counts bookings, not people: a client with two bookings adds 2 to their city. Clients
    // without a city are left out here but remain in seminarRegistrations, so the two figures may
    // differ.
    const activeCities = db.all<PreacherAnalytics["activeCities"][number]>(
      `SELECT city, count(*) AS registrations FROM ${registrations} JOIN users ON users.id = client
       WHERE provider = ? AND city <> '' GROUP BY city ORDER BY registrations DESC LIMIT 5`,
      owner,
    );
    // An aggregate query without GROUP BY returns one row even for a channel without broadcasts,
    // so sums can't be undefined.
    return { ...(sums as NonNullable<typeof sums>), activeCities };
  });

  api.get("/channels/:id/roadmap", async ({ user, input }) => {
    const { id } = channels.get(input.id("id"), user.ID);
    const points = db
      .all<StoredPoint>("SELECT * FROM roadmap_points WHERE channel = ? ORDER BY position, id", id)
      .map(describePoint);
    const of = (status: RoadmapPoint["status"]) => points.filter((point) => point.status === status);
    // The app gets one current stop or null, and the other two groups as lists in roadmap order.
    return { current: of("current")[0] ?? null, future: of("future"), past: of("past") };
  });

  /** A preacher is in one place at a time, so the previous stop becomes "past". */
  function setStatus(channel: number, id: number, status: RoadmapPoint["status"]) {
    // The channel is part of the condition, so a point of another channel changes no row and ends
    // in the 404. SQLite also counts rows whose value stays the same, so repeating a status is no
    // error.
    const sql = "UPDATE roadmap_points SET status = ? WHERE id = ? AND channel = ?";
    if (db.run(sql, status, id, channel).changes === 0)
      throw new Refusal(404, "This stop is no longer available");
    if (status !== "current") return;
    // If A is current and B becomes current, A turns to "past". Giving A another status directly
    // leaves the channel with no current stop.
    const others = "channel = ? AND status = 'current' AND id <> ?";
    db.run(`UPDATE roadmap_points SET status = 'past' WHERE ${others}`, channel, id);
  }

  api.post("/channels/:id/roadmap", async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team).id;
    const [point, status] = [readPoint(input), readStatus(input)];
    // The new point and the change to the previous stop are stored together or not at all.
    return db.transact(() => {
      // The point is inserted as "future" and gets its real status from setStatus, which also
      // moves the previous stop. The time in milliseconds serves as position: it is far above the
      // small numbers that reordering assigns, so a new point comes last.
      const { id } = db.insert("roadmap_points", {
        channel,
        status: "future",
        position: clock.now(),
        point: JSON.stringify(point),
      });
      setStatus(channel, id, status);
      return { id };
    });
  });

  api.put("/channels/:id/roadmap/reorder", async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team).id;
    const sql = "UPDATE roadmap_points SET position = ? WHERE id = ? AND channel = ?";
    // Positions follow the list: [7, 3, 9] gives point 7 position 0, point 3 position 1 and point
    // 9 position 2. Ids from other channels match no row, and points missing from the list keep
    // their old position.
    for (const [position, id] of input.ids("orderedIds").entries()) db.run(sql, position, id, channel);
    return { ok: true };
  });

  api.patch("/channels/:id/roadmap/:pointId", async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team).id;
    // Read before the first update, so that a refused input leaves the point as it was.
    const [id, point] = [input.id("pointId"), readPoint(input)];
    setStatus(channel, id, readStatus(input));
    // Needs no channel condition, because setStatus has already thrown if the point isn't in this
    // channel.
    db.run("UPDATE roadmap_points SET point = ? WHERE id = ?", JSON.stringify(point), id);
    return { ok: true };
  });

  api.delete("/channels/:id/roadmap/:pointId", async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team).id;
    // Deleting a point that is already gone also answers ok, so the request can be repeated.
    db.run("DELETE FROM roadmap_points WHERE id = ? AND channel = ?", input.id("pointId"), channel);
    return { ok: true };
  });

  api.post("/channels/:id/roadmap/:pointId/set-current", async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team).id;
    setStatus(channel, input.id("pointId"), "current");
    return { ok: true };
  });
}

function describePoint({ id, status, point }: StoredPoint): RoadmapPoint {
  const { latitude, longitude, ...place }: Point = JSON.parse(point);
  // Compared with undefined because 0 is a valid coordinate. Missing coordinates come back as
  // undefined, since JSON.stringify leaves such fields out.
  const hasPlace = latitude !== undefined && longitude !== undefined;
  const mapUrl = hasPlace ? `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=15` : "";
  return { id, status, ...place, latitude, longitude, mapUrl };
}

const readStatus = (input: Input) => input.choice("status", ["future", "current", "past"]);

/**
 * An empty timezone stays empty, as `&&` returns it before readZone is called.
 */
const readPoint = (input: Input): Point => ({
  title: input.requiredText("title", 200).trim(),
  city: input.text("city", 100).trim(),
  address: input.text("address", 300).trim(),
  eventAt: input.text("eventAt", 40),
  timezone: input.text("timezone", 100) && readZone(input, "timezone", "UTC"),
  note: input.text("note", 2000).trim(),
  latitude: input.number("latitude"),
  longitude: input.number("longitude"),
});

function readProfile(input: Input): PreacherProfile {
  // Trimming turns a blank organizationName into an empty string, which lets mathKey take its
  // place.
  const line = (name: string) => input.text(name, 300).trim();
  // Event ids are numbered from 1 in list order on each save. They identify an event within one
  // response only, since removing the first event shifts the others.
  return {
    bio: input.text("bio"),
    birthDate: input.text("birthDate", 10),
    birthPlace: line("birthPlace"),
    departureDate: input.text("departureDate", 10),
    organizationName: line("organizationName") || line("mathKey"),
    events: input.list("events").map((event, index) => ({
      id: index + 1,
      title: event.requiredText("title", 300).trim(),
      eventDate: event.text("eventDate", 10),
      description: event.text("description", 2000),
      position: event.count("position"),
    })),
  };
}
