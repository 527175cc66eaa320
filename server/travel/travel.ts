import type { FastifyInstance } from "fastify";
import type { OrganizerStats } from "features/travel";
import type { Core } from "../core/core";
import type { PersonKey } from "../seeds/people";

/** What people have done as organisers of pilgrimages. */
export function travel(api: FastifyInstance, { db, demo }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS organizers (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      organizedCount INTEGER NOT NULL,
      averageRating REAL NOT NULL,
      totalParticipants INTEGER NOT NULL,
      recommendations INTEGER NOT NULL
    );
  `);
  demo.set("organizers", ({ id }) => {
    for (const [person, ...stats] of demoOrganizers)
      db.run("INSERT INTO organizers VALUES (?, ?, ?, ?, ?)", id(person), ...stats);
  });

  api.get("/yatra/organizer/:id/stats", async ({ input }): Promise<OrganizerStats> => {
    const stats = db.get<OrganizerStats>(
      `SELECT organizedCount, averageRating, totalParticipants, recommendations FROM organizers WHERE user = ?`,
      input.id("id"),
    );
    return stats ?? { organizedCount: 0, averageRating: 0, totalParticipants: 0, recommendations: 0 };
  });
}

const demoOrganizers: [PersonKey, trips: number, rating: number, people: number, recommendations: number][] =
  [
    ["arjun", 12, 4.8, 164, 31],
    ["mikhail", 6, 4.6, 72, 9],
    ["leela", 2, 5, 11, 0],
  ];
