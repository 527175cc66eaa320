/*
 * Keeps each user's portal layout and serves the settings that are the same for the whole
 * community. Layouts and hidden services live in two tables, which are created when the routes are
 * registered; blueprints and traditions are constants. An absent entry has a meaning throughout:
 * no layout saved, no blueprint for the role, or a service that is visible.
 */
import type { GodModeMathFilter } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { ServiceVisibilityMap } from "features/portal";
import blueprints from "../features/portal/layout/start/blueprints.json";
import type { Core } from "./core/core";

/** The users' portal layouts, and the community's own settings for the portal. */
export function portal(api: FastifyInstance, { db }: Core) {
  // With the user as the primary key there is at most one layout per user, and it is deleted along
  // with the account.
  db.exec(`
    CREATE TABLE IF NOT EXISTS portal_layouts (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      layout TEXT NOT NULL
    );
    CREATE TABLE IF NOT EXISTS hidden_services (service TEXT PRIMARY KEY, message TEXT NOT NULL);
  `);

  api.get("/user/portal-layout", async ({ user }) => {
    const row = db.get<{ layout: string }>("SELECT layout FROM portal_layouts WHERE user = ?", user.ID);
    // A user who hasn't saved anything gets an empty object, not an error.
    return row ? { layout: JSON.parse(row.layout) } : {};
  });

  // Stored unchecked, because newer apps may send fields that this server doesn't know.
  api.put("/user/portal-layout", async ({ user, input }) => {
    // Only the outer shape is checked: a layout such as "none" is answered with 400 before
    // anything is written.
    const layout = JSON.stringify(input.record("layout"));
    // Replaces the whole layout and merges nothing, so the app has to send all of it each time.
    db.run("INSERT OR REPLACE INTO portal_layouts (user, layout) VALUES (?, ?)", user.ID, layout);
    return { ok: true };
  });

  // Without a blueprint, the app uses its built-in one.
  api.get("/system/portal-blueprint/:role", async ({ input }) => ({
    blueprint: new Map(Object.entries(blueprints)).get(input.word("role")),
  }));

  api.get("/system/portal-services-visibility", async (): Promise<{ services: ServiceVisibilityMap }> => {
    // Only hidden services have a row, so a service that is missing from the answer is visible.
    const hidden = db.all<{ service: string; message: string }>("SELECT * FROM hidden_services");
    return {
      services: Object.fromEntries(
        hidden.map(({ service, message }) => [service, { visible: false, maintenanceMessage: message }]),
      ),
    };
  });

  // Others get an empty list, so the app needs no special case for them.
  api.get("/system/god-mode-math-filters", async ({ user }) => ({
    mathFilters: user.godModeEnabled ? traditions : [],
  }));
}

/** The ids are the traditions as profiles spell them. */
const traditions: GodModeMathFilter[] = [
  {
    mathId: "ISKCON",
    mathName: "ISKCON",
    filters: [
      "temple_updates",
      "festival_reports",
      "holy_places",
      "group_tours",
      "prasadam",
      "kirtan",
      "lectures",
    ],
  },
  {
    mathId: "Шри Чайтанья Сарасват Матх",
    mathName: "Sri Chaitanya Saraswat Math",
    filters: ["math_projects", "verified_orgs", "daily_reading", "lectures", "family_events"],
  },
  {
    mathId: "Brahma-Madhva-Gaudiya",
    mathName: "Brahma-Madhva-Gaudiya",
    filters: ["sadhana", "retreats", "pilgrimage_routes", "community"],
  },
];
