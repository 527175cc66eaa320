import { copyFileSync, mkdirSync } from "node:fs";
import path from "node:path";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { candidates } from "./candidates";
import { addApprovals, addLaterApprovals, publishProfiles } from "./demoUnion";
import { favorites } from "./favorites";
import { gallery } from "./gallery";
import { posts } from "./posts";
import { profiles } from "./profiles";
import { publication } from "./publication";

const astrologer = "ludovan_astrologer.png";

/** The "union" section: dating. Its profile fields are part of the user's own profile. */
export function dating(api: FastifyInstance, core: Core) {
  const { db, demo, secrets, uploads } = core;
  db.exec(`
    CREATE TABLE IF NOT EXISTS union_publications (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      status TEXT NOT NULL,
      reason TEXT NOT NULL DEFAULT '',
      -- When it came to the status.
      changedAt INTEGER NOT NULL,
      -- When others could see it for the first time.
      publishedAt INTEGER
    );
    CREATE TABLE IF NOT EXISTS approval_requests (
      id INTEGER PRIMARY KEY,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      approver INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      status TEXT NOT NULL DEFAULT 'pending',
      note TEXT NOT NULL DEFAULT ''
    );
    CREATE UNIQUE INDEX IF NOT EXISTS approval_requests_of_user ON approval_requests (user, approver);
    CREATE INDEX IF NOT EXISTS approval_requests_to_approver ON approval_requests (approver);
    CREATE TABLE IF NOT EXISTS union_posts (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      body TEXT NOT NULL,
      status TEXT NOT NULL DEFAULT 'pending_review',
      reason TEXT NOT NULL DEFAULT '',
      createdAt INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS union_posts_of_user ON union_posts (user);
    CREATE TABLE IF NOT EXISTS union_links (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      platform TEXT NOT NULL,
      url TEXT NOT NULL,
      visible INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS union_links_of_user ON union_links (user);
    CREATE TABLE IF NOT EXISTS union_photos (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      url TEXT NOT NULL,
      isProfile INTEGER NOT NULL DEFAULT 0
    );
    CREATE INDEX IF NOT EXISTS union_photos_of_user ON union_photos (user);
    CREATE TABLE IF NOT EXISTS union_favorites (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      candidate INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      reading TEXT NOT NULL DEFAULT '',
      UNIQUE (user, candidate)
    );
  `);
  secrets.push(
    "SELECT id, status, note FROM approval_requests",
    "SELECT id, url FROM union_links",
    "SELECT id, profile ->> 'maritalStatus' FROM users",
  );
  // The app loads the astrologer's picture from the server.
  mkdirSync(uploads.folder, { recursive: true });
  copyFileSync(path.join("assets", astrologer), path.join(uploads.folder, astrologer));
  demo.set("union", (people) => publishProfiles(core, people));
  demo.set("union approvals", (people) => addApprovals(core, people));
  demo.set("union friends", (people) => addLaterApprovals(core, people));
  candidates(api, core);
  favorites(api, core);
  profiles(api, core);
  posts(api, core);
  publication(api, core);
  gallery(api, core);
}
