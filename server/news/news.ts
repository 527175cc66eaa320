/*
 * Serves a news feed from a list held in memory, with a database table for the sources that users
 * have marked. A request for the feed passes through the tradition check, the filters and paging,
 * and then each remaining item is reduced to one language. The same tradition check guards the
 * feed, the single item and what the knowledge search receives, so a change to it affects all
 * three. Views are counted by the reviews service under a key made from the item's id.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { NewsFeedPage, NewsItem } from "features/news";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { type Item, items, sources } from "./items";

const languages = ["en", "ru"] as const;
/**
 * Milliseconds in an hour, to turn an item's age into a time: 2 hours ago is now minus 7,200,000.
 */
const hour = 3_600_000;

/** Some news are for members of one tradition. God mode shows those of the selected tradition, or of all. */
const isMeantFor = ({ tradition }: Item, { madh, godModeEnabled }: User, selected = ""): boolean =>
  !tradition || (selected ? tradition === selected : godModeEnabled || tradition === madh);

/** News by the community's publishers, which users can follow. */
export function news(api: FastifyInstance, { clock, db, demo, knowledge, reviews }: Core) {
  // The key spans all three columns, so a user can both subscribe to a source and have it as a
  // favorite, but can't hold the same mark twice. Marks disappear with their user. The source has
  // no foreign key because sources live in code, which leaves checking it to the routes.
  db.exec(`
    CREATE TABLE IF NOT EXISTS news_marks (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      source INTEGER NOT NULL,
      kind TEXT NOT NULL,
      PRIMARY KEY (user, source, kind)
    ) WITHOUT ROWID;
  `);
  demo.set("news", ({ id }) => {
    for (const [reader, source] of [
      [id("vera"), 1],
      [id("vera"), 2],
      [id("arjun"), 3],
    ] as const)
      mark(reader, source, "subscription");
  });
  // The filter depends on the reader, so it runs inside the callback. An item without content
  // offers its summary as the text to search.
  knowledge.add("news", (reader) =>
    items
      .filter((item) => isMeantFor(item, reader))
      .map(({ id, title, summary, content = summary }) => ({
        id,
        title,
        text: content,
        url: `/news/${id}`,
      })),
  );

  api.get("/news", async ({ user, input, tradition }): Promise<NewsFeedPage> => {
    const language = input.choice("lang", languages);
    const category = input.text("category", 100);
    // No kind is passed, so favorites count as followed sources as well as subscriptions. Any
    // value other than "true" gives an empty list, which switches this filter off.
    const followed = input.text("personalized") === "true" ? findMarks(user.ID) : [];
    const found = items.filter(
      (item) =>
        (!category || item.category === category) &&
        isMeantFor(item, user, tradition) &&
        // Users who follow no source get all of them.
        (followed.length === 0 || item.isImportant || followed.includes(item.source)),
    );
    // The page number is worked out back from the offset: with 25 items found, a limit of 10 and
    // an offset of 20, this is page 3 of 3 with 5 items. If nothing is found, totalPages is 0.
    const { limit, offset } = input.page(10);
    return {
      news: found.slice(offset, offset + limit).map((item) => describe(item, language)),
      page: offset / limit + 1,
      totalPages: Math.ceil(found.length / limit),
    };
  });

  api.get("/news/:id", async ({ user, input }): Promise<NewsItem> => {
    const wanted = input.id("id");
    // An item for another tradition gets the same 404 as an unknown id, so the answer doesn't
    // reveal that it exists.
    const item = items.find((item) => item.id === wanted && isMeantFor(item, user));
    if (!item) throw new Refusal(404, "This news is no longer available");
    // Has to come before describe, so that the count in the answer includes this view. The key
    // must match the one describe counts by.
    reviews.see(`news:${wanted}`, user);
    return describe(item, input.choice("lang", languages));
  });

  // The first word of each pair is the path segment, the second is the kind stored in the table,
  // whose plural also names the list route and its field.
  for (const [path, kind] of [
    ["subscribe", "subscription"],
    ["favorite", "favorite"],
  ] as const) {
    api.post(`/news/sources/:id/${path}`, async ({ user, input }) => {
      const source = input.id("id");
      if (!sources.has(source)) throw new Refusal(404, "This news is no longer available");
      mark(user.ID, source, kind);
      return { ok: true };
    });
    // Removing a mark that doesn't exist deletes no rows and still answers ok, so the request can
    // be repeated.
    api.delete(`/news/sources/:id/${path}`, async ({ user, input }) => {
      const source = input.id("id");
      db.run("DELETE FROM news_marks WHERE user = ? AND source = ? AND kind = ?", user.ID, source, kind);
      return { ok: true };
    });
    // For subscriptions this answers { subscriptions: [4] } at /news/subscriptions. Fastify
    // prefers a fixed path to a parameter, so /news/:id doesn't take the request.
    api.get(`/news/${kind}s`, async ({ user }) => ({ [`${kind}s`]: findMarks(user.ID, kind) }));
  }

  // A mark that is already there is left alone, so repeated calls succeed without a duplicate.
  function mark(user: number, source: number, kind: string) {
    db.run("INSERT OR IGNORE INTO news_marks (user, source, kind) VALUES (?, ?, ?)", user, source, kind);
  }

  // The default kind is the LIKE wildcard and matches every kind. DISTINCT then keeps a source
  // that is both subscribed and a favorite from appearing twice.
  function findMarks(user: number, kind = "%"): number[] {
    const sql = "SELECT DISTINCT source FROM news_marks WHERE user = ? AND kind LIKE ?";
    return db.all<{ source: number }>(sql, user, kind).map(({ source }) => source);
  }

  // Optional fields become empty strings or false, so clients get every field. The publication
  // time is relative to the current clock, so an item keeps its age however long the server runs.
  // The view count adds recorded views to the item's own starting number.
  function describe(item: Item, language: Language): NewsItem {
    const { id, category, source, picture, hoursAgo, isImportant = false, originalUrl = "", views } = item;
    return {
      id,
      category,
      title: item.title[language],
      summary: item.summary[language],
      content: item.content?.[language] ?? "",
      imageUrl: picture ? `/uploads/${picture}.png` : "",
      publishedAt: clock.stamp(clock.now() - hoursAgo * hour),
      sourceId: source,
      sourceName: sources.get(source)?.[language] ?? "",
      isImportant,
      originalUrl,
      tags: item.tags?.[language] ?? "",
      viewsCount: views + reviews.countViews(`news:${id}`),
    };
  }
}
