/*
 * Stores the showcases of channels and offers routes to list, create, change and delete them.
 * Reading goes through channels.get, while each write first passes channels.check with the roles
 * in heads. Creating and changing share readShowcase, so both follow the same limits and
 * fallbacks. Rows are looked up together with their channel, so the id of another channel's
 * showcase finds nothing.
 */
import type { FastifyInstance } from "fastify";
import type { ChannelShowcase } from "features/channels";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Channels, TeamRole } from "./channelStore";

/**
 * SQLite has no boolean type, so the column holds 0 or 1. The function list turns it into a
 * boolean.
 */
type Row = Omit<ChannelShowcase, "isActive"> & { isActive: number };

const heads: TeamRole[] = ["owner", "admin"];

/** Showcases, in which a channel presents goods or services. */
export function showcases(api: FastifyInstance, { db }: Core, channels: Channels) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS showcases (
      ID INTEGER PRIMARY KEY AUTOINCREMENT,
      channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
      title TEXT NOT NULL,
      kind TEXT NOT NULL,
      filterJson TEXT NOT NULL,
      position INTEGER NOT NULL,
      isActive INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS showcases_of_channel ON showcases (channel, position);
  `);

  /** Readers see only the visible ones. */
  const list = (channel: number, hasHidden: boolean): ChannelShowcase[] =>
    db
      .all<Row & { channel: number }>(
        "SELECT * FROM showcases WHERE channel = ? AND (isActive OR ?) ORDER BY position, ID",
        channel,
        hasHidden,
      )
      .map(({ channel, isActive, ...showcase }) => ({ ...showcase, isActive: isActive === 1 }));

  // Hidden showcases are included, since otherwise one that was switched off could not be changed
  // or switched on again.
  const find = (channel: number, id: number) => {
    const showcase = list(channel, true).find(({ ID }) => ID === id);
    if (!showcase) throw new Refusal(404, "This showcase is no longer available");
    return showcase;
  };

  api.get("/channels/:id/showcases", async ({ user, input }) => {
    const channel = channels.get(input.id("id"), user.ID);
    const role = channels.roleOf(channel, user.ID);
    // Only the owner and admins get hidden showcases; for others the query leaves them out.
    return { showcases: list(channel.id, role === "owner" || role === "admin") };
  });

  api.post("/channels/:id/showcases", async ({ user, input, body }) => {
    const { id } = channels.check(input.id("id"), user.ID, heads);
    // A new showcase starts from isActive true, given beside the body.
    const showcase = readShowcase(new Input({ isActive: true }, body));
    // The row is read back in the same transaction, so the answer has the generated ID and the
    // values as stored.
    return db.transact(() => {
      const made = db.insert("showcases", { channel: id, ...showcase });
      return find(id, made.id);
    });
  });

  api.patch("/channels/:id/showcases/:showcaseId", async ({ user, input, body }) => {
    const { id } = channels.check(input.id("id"), user.ID, heads);
    // This refuses a showcase of another channel. The UPDATE below names only the ID and depends
    // on this step.
    const before = find(id, input.id("showcaseId"));
    // The present values go in beside the body because the UPDATE writes all five columns.
    const { title, kind, filterJson, position, isActive } = readShowcase(new Input(before, body));
    db.run(
      "UPDATE showcases SET title = ?, kind = ?, filterJson = ?, position = ?, isActive = ? WHERE ID = ?",
      title,
      kind,
      filterJson,
      position,
      isActive,
      before.ID,
    );
    return find(id, before.ID);
  });

  api.delete("/channels/:id/showcases/:showcaseId", async ({ user, input }) => {
    const { id } = channels.check(input.id("id"), user.ID, heads);
    // The channel in the condition keeps heads of one channel from deleting in another. If nothing
    // matches, no row goes and the answer is still ok.
    db.run("DELETE FROM showcases WHERE ID = ? AND channel = ?", input.id("showcaseId"), id);
    return { ok: true };
  });
}

/**
 * A blank kind becomes "manual_products" and a missing position 0. Equal positions are fine, as
 * list then orders by ID. The filter is stored as text and not parsed here.
 */
const readShowcase = (input: Input) => ({
  title: input.requiredText("title", 200).trim(),
  kind: input.text("kind", 100).trim() || "manual_products",
  filterJson: input.text("filterJson"),
  position: input.number("position") ?? 0,
  isActive: input.flag("isActive"),
});
