import type { User } from "core/session/user";
import { type Accounts, toUser } from "./accounts";
import type { Clock } from "./clock";
import type { Database, Page, Part } from "./database";
import type { Input } from "./input";
import { maySee } from "./people";
import { Refusal } from "./refusal";

interface Opinion {
  /** From 1 to 5. */
  rating: number;
  comment: string;
  /** Answers to further questions, depending on the subject. */
  details?: Record<string, unknown>;
}

interface Review extends Required<Opinion> {
  id: number;
  author: User;
  createdAt: number;
}

interface Row {
  id: number;
  author: number;
  profile: string;
  rating: number;
  comment: string;
  details: string;
  createdAt: number;
}

/** Reviews and view counts of products, trips and stays. A subject is a type and an id: "product:12". */
export class Reviews {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly accounts: Accounts,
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
        viewer INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        day TEXT NOT NULL,
        PRIMARY KEY (subject, viewer, day)
      ) WITHOUT ROWID;
    `);
  }

  /** One review per user and subject. The caller checks who may review. */
  add(subject: string, author: number, opinion: Opinion, at = this.clock.now()) {
    const { rating, comment, details = {} } = opinion;
    const { changes } = this.db.run(
      `INSERT OR IGNORE INTO reviews (subject, author, rating, comment, details, createdAt)
       VALUES (?, ?, ?, ?, ?, ?)`,
      subject,
      author,
      rating,
      comment,
      JSON.stringify(details),
      at,
    );
    if (changes === 0) throw new Refusal(409, "You have written a review already");
  }

  /** Like `add`, but replaces the user's earlier review. */
  replace(subject: string, author: number, opinion: Opinion) {
    this.db.transact(() => {
      this.db.run("DELETE FROM reviews WHERE subject = ? AND author = ?", subject, author);
      this.add(subject, author, opinion);
    });
  }

  /** The user's own review. */
  find(subject: string, author: number): Required<Opinion> | undefined {
    const sql = "SELECT rating, comment, details FROM reviews WHERE subject = ? AND author = ?";
    const found = this.db.get<Row>(sql, subject, author);
    return found && { ...found, details: JSON.parse(found.details) };
  }

  /** The reviews that the viewer may read, newest first. */
  list(subject: string, viewer: number, part: Part): Page<Review> {
    const { items, counts } = this.db.page<Row>(
      part,
      `SELECT reviews.*, profile FROM reviews JOIN users ON users.id = author
       WHERE subject = ?1 AND ${maySee("?2", "author")} ORDER BY reviews.id DESC`,
      subject,
      viewer,
    );
    return {
      items: items.map(({ profile, author, details, ...review }) => ({
        ...review,
        author: toUser({ id: author, profile }),
        details: JSON.parse(details),
      })),
      counts,
    };
  }

  /** The average to one decimal place, 0 without reviews. With a viewer, counts only the reviews that they may read. */
  sumUp(subject: string, viewer = 0): { rating: number; reviewsCount: number } {
    const sum = this.db.get<{ rating: number; reviewsCount: number }>(
      `SELECT coalesce(round(avg(rating), 1), 0) AS rating, count(*) AS reviewsCount
       FROM reviews WHERE subject = ?1 AND ${maySee("?2", "author")}`,
      subject,
      viewer,
    );
    return sum ?? { rating: 0, reviewsCount: 0 };
  }

  /** Records a view, once per user and day. Returns whether it was counted. */
  see(subject: string, { ID }: User): boolean {
    const day = this.accounts.zoneOf(ID).day(this.clock.now());
    const sql = "INSERT OR IGNORE INTO views (subject, viewer, day) VALUES (?, ?, ?)";
    return this.db.note(sql, subject, ID, day).changes > 0;
  }

  countViews(subject: string): number {
    return (
      this.db.get<{ count: number }>("SELECT count(*) AS count FROM views WHERE subject = ?", subject)
        ?.count ?? 0
    );
  }
}

export function readOpinion(input: Input): Opinion {
  const rating = input.id("rating");
  if (rating > 5) throw new Refusal(400, "Please give one to five stars");
  return { rating, comment: input.text("comment", 2000).trim() };
}
