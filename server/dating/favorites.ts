import type { FastifyInstance } from "fastify";
import type { DatingFavorite } from "features/dating";
import { nameOf } from "../core/accounts";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { findShown, listShown } from "./members";

interface Row {
  id: number;
  candidate: number;
  reading: string;
}

/** Saved dating profiles, visible to their owner only. */
export function favorites(api: FastifyInstance, core: Core) {
  const { db, secrets } = core;
  secrets.push("SELECT id, user, reading FROM union_favorites");

  api.get("/dating/favorites", async ({ user, input }): Promise<DatingFavorite[]> => {
    refuseOthers(user, input, "userId");
    const rows = db.all<Row>("SELECT * FROM union_favorites WHERE user = ? ORDER BY id DESC", user.ID);
    const shown = listShown(core, user, "id IN (SELECT candidate FROM union_favorites WHERE user = ?1)");
    return rows.flatMap(({ id, candidate, reading }) => {
      const found = shown.find((member) => member.user.ID === candidate)?.user;
      if (!found) return [];
      const { madh = "", city = "", avatarUrl = "", ...profile } = found;
      return {
        ID: id,
        candidateId: candidate,
        candidate: { spiritualName: nameOf(profile), madh, city, avatarUrl },
        compatibilityScore: reading,
      };
    });
  });

  /** One per pair of users. The heart on a card sends no compatibility text and must not erase a saved one. */
  api.post("/dating/favorites", async ({ user, input }) => {
    refuseOthers(user, input, "userId");
    db.run(
      `INSERT INTO union_favorites (user, candidate, reading) VALUES (?, ?, ?)
       ON CONFLICT (user, candidate) DO UPDATE SET reading = excluded.reading WHERE excluded.reading <> ''`,
      user.ID,
      findShown(core, user, input.id("candidateId")).ID,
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
