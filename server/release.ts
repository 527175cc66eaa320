/*
 * Tells the app which Android build it can offer, and counts how often that offer is shown and
 * opened.
 */
import { readFile } from "node:fs/promises";
import path from "node:path";
import type { FastifyInstance } from "fastify";
import { open } from "./core/callers";
import type { Core } from "./core/core";

/** Describes the newest Android build, which the app offers to install. Written by whoever publishes the build. */
const description = "android-release.json";

export function release(api: FastifyInstance, { db, folder }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS release_events (
      event TEXT NOT NULL,
      source TEXT NOT NULL,
      count INTEGER NOT NULL,
      PRIMARY KEY (event, source)
    );
  `);

  // The file is read on each request, so a new build appears without a restart. If it can't be
  // read, androidRelease is null, but a file with broken JSON makes the request fail.
  api.get("/mobile-app/config", open, async () => {
    const text = await readFile(path.join(folder, description), "utf8").catch(() => "null");
    return { androidRelease: JSON.parse(text) };
  });

  // The first event of a kind inserts a row with 1, and later ones hit the primary key and add 1.
  // Values outside the two lists don't reach the table.
  api.post("/mobile-app/android-release/events", open, async ({ input }) => {
    db.run(
      `INSERT INTO release_events (event, source, count) VALUES (?, ?, 1)
       ON CONFLICT DO UPDATE SET count = count + 1`,
      input.choice("event", ["prompt_shown", "prompt_open"]),
      input.choice("entrySource", ["in_app"]),
    );
    return { ok: true };
  });
}
