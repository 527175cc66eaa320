/*
 * Stores short videos with an expiry time and lists the unexpired ones at /video-circles, newest
 * first. The demo seeding turns a fixed list of ages in minutes into moments that the query later
 * compares with the clock. Nothing here has to run when a circle or its boost ends, because both
 * are judged by the time of the request.
 */
import type { FastifyInstance } from "fastify";
import type { VideoCircle } from "features/multimedia";
import type { Core } from "./core/core";
import type { PersonKey } from "./seeds/people";

/**
 * In minutes, like the durations in the demo list, so 5 * hour is 300.
 */
const hour = 60;

/** Short videos that people show round for a while. */
export function videoCircles(api: FastifyInstance, { clock, db, demo }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS video_circles (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      author INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      thumbnailUrl TEXT NOT NULL,
      matha TEXT NOT NULL,
      createdAt INTEGER NOT NULL,
      expiresAt INTEGER NOT NULL,
      boostedUntil INTEGER NOT NULL DEFAULT 0
    );
  `);

  demo.set("video circles", ({ id, ago }) => {
    // Negative minutes give a future moment: ago(-60 * 24 * hour) lies 60 days ahead. With the
    // default boost of 0, the boost ends at the moment of seeding.
    for (const { author, still, matha = "", minutesAgo, boosted = 0 } of demoCircles)
      db.run(
        `INSERT INTO video_circles (author, thumbnailUrl, matha, createdAt, expiresAt, boostedUntil)
        VALUES (?, ?, ?, ?, ?, ?)`,
        id(author),
        `/uploads/circle-${still}.png`,
        matha,
        ago(minutesAgo),
        // A demo is often looked at again after weeks.
        ago(-60 * 24 * hour),
        ago(-boosted),
      );
  });

  api.get("/video-circles", async ({ user, input }): Promise<{ circles: VideoCircle[] }> => {
    input.choice("status", ["active"]);
    const circles = db.all<Omit<VideoCircle, "premiumBoostActive"> & { boostedUntil: number }>(
      `SELECT id, thumbnailUrl, matha, boostedUntil FROM video_circles
      WHERE expiresAt > ?1 AND (?2 = 'all' OR author IN (SELECT friend FROM friendships WHERE user = ?3))
      ORDER BY createdAt DESC, id DESC LIMIT ?4`,
      clock.now(),
      input.choice("scope", ["all", "friends"]),
      user.ID,
      input.page().limit,
    );
    // The app gets only a yes or no instead of the boost's end. The comparison is strict, so a
    // boost that ends right now no longer counts.
    return {
      circles: circles.map(({ boostedUntil, ...circle }) => ({
        ...circle,
        premiumBoostActive: boostedUntil > clock.now(),
      })),
    };
  });
}

interface DemoCircle {
  author: PersonKey;
  /** Which of the pictures shows it. */
  still: string;
  matha?: string;
  minutesAgo: number;
  /** For how many minutes more people see it first. */
  boosted?: number;
}

const demoCircles: DemoCircle[] = [
  { author: "arjun", still: "dawn", matha: "Brahma-Madhva-Gaudiya", minutesAgo: 5 * hour },
  { author: "mikhail", still: "keys", matha: "ISKCON", minutesAgo: 4 * hour },
  { author: "ilya", still: "bread", minutesAgo: 2 * hour },
  { author: "leela", still: "lamp", matha: "ISKCON", minutesAgo: 70, boosted: 60 * 24 * hour },
  { author: "anna", still: "garden", minutesAgo: 25 },
];
