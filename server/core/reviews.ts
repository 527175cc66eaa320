import type { Clock } from "./clock";
import type { Database, Page, Part } from "./database";
import type { Input } from "./input";
import { Refusal } from "./refusal";

export interface Review {
  id: number;
  author: number;
  /** From 1 to 5. */
  rating: number;
  comment: string;
  createdAt: number;
  /** What else is asked about a thing of this kind. */
  details: Record<string, unknown>;
}

/**
 * What people think of goods, journeys and stays, and how many have looked at them. A subject is named by its kind and
 * number: "product:12".
 */
export class Reviews {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS reviews (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        subject TEXT NOT NULL,
        author INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        rating INTEGER NOT NULL,
        comment TEXT NOT NULL,
        details TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        UNIQUE (subject, author)
      );
      CREATE TABLE IF NOT EXISTS views (
        subject TEXT NOT NULL,
        viewer INTEGER NOT NULL,
        day TEXT NOT NULL,
        PRIMARY KEY (subject, viewer, day)
      ) WITHOUT ROWID;
    `);
  }

  /** Takes `rating` and `comment`, once from each person. Who may write one is for the feature to say. */
  add(subject: string, author: number, input: Input, details: Review["details"] = {}): number {
    const rating = input.id("rating");
    if (rating > 5) throw new Refusal(400, "Please give 1 to 5 stars");
    const { changes, id } = this.db.run(
      `INSERT OR IGNORE INTO reviews (subject, author, rating, comment, details, createdAt)
       VALUES (?, ?, ?, ?, ?, ?)`,
      subject,
      author,
      rating,
      input.text("comment", 2000).trim(),
      JSON.stringify(details),
      this.clock.now(),
    );
    if (changes === 0) throw new Refusal(409, "You have written a review already");
    return id;
  }

  /** The latest first. */
  list(subject: string, part: Part): Page<Review> {
    const { items, counts } = this.db.page<Omit<Review, "details"> & { details: string }>(
      part,
      "SELECT * FROM reviews WHERE subject = ? ORDER BY id DESC",
      subject,
    );
    return { items: items.map((row) => ({ ...row, details: JSON.parse(row.details) })), counts };
  }

  /** Without reviews the rating is 0. */
  sumUp(subject: string): { rating: number; reviewsCount: number } {
    const sum = this.db.get<{ rating: number; reviewsCount: number }>(
      `SELECT coalesce(round(avg(rating), 1), 0) AS rating, count(*) AS reviewsCount
       FROM reviews WHERE subject = ?`,
      subject,
    );
    return sum ?? { rating: 0, reviewsCount: 0 };
  }

  /** Somebody looks at a thing. That counts once a day. */
  see(subject: string, viewer: number) {
    const day = this.clock.stamp().slice(0, 10);
    this.db.run("INSERT OR IGNORE INTO views (subject, viewer, day) VALUES (?, ?, ?)", subject, viewer, day);
  }

  countViews(subject: string): number {
    const sql = "SELECT count(*) AS count FROM views WHERE subject = ?";
    return this.db.get<{ count: number }>(sql, subject)?.count ?? 0;
  }
}
