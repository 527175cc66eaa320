import type { FastifyInstance } from "fastify";
import type { DatingFavorite } from "features/dating";
import { nameOf, toUser } from "../core/accounts";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { areShown, findShown } from "./members";

type Row = Parameters<typeof toUser>[0] & { favorite: number; reading: string };

/** Whom somebody would like to remember. Nobody else learns of it. */
export function favorites(api: FastifyInstance, core: Core) {
  const { db, secrets } = core;
  secrets.push("SELECT id, user, reading FROM union_favorites");

  api.get("/dating/favorites", async ({ user, input }): Promise<DatingFavorite[]> => {
    refuseOthers(user, input, "userId");
    const rows = db.all<Row>(
      `SELECT users.id, profile, favorite, reading FROM users
       JOIN (SELECT id AS favorite, candidate, reading FROM union_favorites WHERE user = ?1) ON candidate = id
       WHERE ${areShown} ORDER BY favorite DESC`,
      user.ID,
    );
    return rows.map(({ favorite, reading, ...row }) => {
      const { ID, madh = "", city = "", avatarUrl = "", ...profile } = toUser(row);
      const candidate = { spiritualName: nameOf(profile), madh, city, avatarUrl };
      return { ID: favorite, candidateId: ID, candidate, compatibilityScore: reading };
    });
  });

  /** One for each pair. The heart on a card knows of no reading, and must not wipe one that was saved. */
  api.post("/dating/favorites", async ({ user, input }) => {
    refuseOthers(user, input, "userId");
    db.run(
      `INSERT INTO union_favorites (user, candidate, reading) VALUES (?, ?, ?)
       ON CONFLICT (user, candidate) DO UPDATE SET reading = excluded.reading WHERE excluded.reading <> ''`,
      user.ID,
      findShown(core, user.ID, input.id("candidateId")).ID,
      input.text("compatibilityScore").trim(),
    );
    return { ok: true };
  });

  api.delete("/dating/favorites/:id", async ({ user, input }) => {
    db.run("DELETE FROM union_favorites WHERE id = ? AND user = ?", input.id("id"), user.ID);
    return { ok: true };
  });

  api.get("/dating/is-favorited", async ({ user, input }) => {
    refuseOthers(user, input, "userId");
    const sql = "SELECT 1 FROM union_favorites WHERE user = ? AND candidate = ?";
    return { isFavorited: !!db.get(sql, user.ID, input.id("candidateId")) };
  });
}
