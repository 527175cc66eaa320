import type { FastifyInstance } from "fastify";
import { nameOf } from "./core/accounts";
import type { Core } from "./core/core";
import type { PersonKey } from "./seeds/people";

/** The newest of what people show everybody: posts, and video circles while they last. */
export function feed(api: FastifyInstance, { accounts, clock, db, demo }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS posts (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      author INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      text TEXT NOT NULL,
      image TEXT NOT NULL,
      createdAt INTEGER NOT NULL
    );
  `);

  demo.set("posts", ({ id, ago }) => {
    for (const { author, text, image = "", minutesAgo } of demoPosts)
      db.run(
        "INSERT INTO posts (author, text, image, createdAt) VALUES (?, ?, ?, ?)",
        id(author),
        text,
        image && `/uploads/${image}.png`,
        ago(minutesAgo),
      );
  });

  api.get("/v2/feed", async ({ input }) => {
    const kinds = input.text("include", 100).split(",");
    const items = db.all<Item>(
      `SELECT 'post' AS type, id, author, text, image, createdAt FROM posts WHERE ?1
      UNION ALL
      SELECT 'circle', id, author, '', thumbnailUrl, createdAt FROM video_circles WHERE ?2 AND expiresAt > ?3
      ORDER BY createdAt DESC LIMIT ?4`,
      kinds.includes("posts"),
      kinds.includes("circles"),
      clock.now(),
      input.page().limit,
    );
    return {
      items: items.map(({ type, id, author, text, image }) => ({
        id: `${type}-${id}`,
        type,
        preview: {
          text: text || nameOf(accounts.get(author)),
          ...(type === "circle" ? { thumbnail: image } : { image }),
        },
      })),
    };
  });
}

interface Item {
  type: "post" | "circle";
  id: number;
  author: number;
  text: string;
  image: string;
}

interface DemoPost {
  author: PersonKey;
  text: string;
  image?: string;
  minutesAgo: number;
}

const demoPosts: DemoPost[] = [
  { author: "sanjay", text: "Gita class moves to 7 pm this week", minutesAgo: 26 * 60 },
  { author: "leela", text: "यमुना किनारे की सुबह", image: "chat-river", minutesAgo: 9 * 60 },
  { author: "vera", text: "Новая акварель: осень у храма", image: "chat-watercolour", minutesAgo: 40 },
  { author: "mikhail", text: "Воскресный киртан начнётся в пять", image: "circle-keys", minutesAgo: 8 },
];
