/*
 * Keeps favourites and playlists as links from users to tracks, and leaves the tracks themselves
 * to the catalogue. Reads fetch track ids here and have `tracksOf` turn them into tracks in the
 * user's language; additions pass through `checkTrack` first. `items`, `put` and `take` accept a
 * playlist id as it is: ownership is tested by `playlist`, which has to be called before them.
 */
import type { MediaPlaylist, MediaPlaylistItem } from "features/multimedia";
import type { Core } from "../core/core";
import type { Part } from "../core/database";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import type { Catalogue } from "./catalogue";

/** Each user's favourites and playlists. */
export class Collections {
  constructor(
    readonly core: Core,
    readonly catalogue: Catalogue,
  ) {
    // The UNIQUE pairs are what INSERT OR IGNORE in `like` and `put` relies on; without them,
    // repeated calls would add duplicates.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS media_favorites (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        track INTEGER NOT NULL REFERENCES media ON DELETE CASCADE,
        UNIQUE (user, track)
      );
      CREATE TABLE IF NOT EXISTS playlists (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        name TEXT NOT NULL,
        description TEXT NOT NULL
      );
      CREATE TABLE IF NOT EXISTS playlist_items (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        playlist INTEGER NOT NULL REFERENCES playlists ON DELETE CASCADE,
        track INTEGER NOT NULL REFERENCES media ON DELETE CASCADE,
        UNIQUE (playlist, track)
      );
    `);
  }

  /** Newest first. */
  favorites(user: number, part: Part, language: Language) {
    const { items, counts } = this.core.db.page<{ track: number }>(
      part,
      "SELECT track FROM media_favorites WHERE user = ? ORDER BY id DESC",
      user,
    );
    return {
      tracks: this.catalogue.tracksOf(
        items.map(({ track }) => track),
        language,
      ),
      ...counts,
    };
  }

  /**
   * Liking again changes nothing, so the track keeps its place. After `unlike`, it gets a new id
   * and moves to the top.
   */
  like(user: number, track: number) {
    this.core.db.run(
      "INSERT OR IGNORE INTO media_favorites (user, track) VALUES (?, ?)",
      user,
      this.catalogue.checkTrack(track),
    );
  }

  /**
   * Does nothing if the track is not a favourite.
   */
  unlike(user: number, track: number) {
    this.core.db.run("DELETE FROM media_favorites WHERE user = ? AND track = ?", user, track);
  }

  /** Oldest first: the app adds tracks to the first one, which must stay the same. */
  playlists(owner: number, part: Part) {
    const { items, counts } = this.core.db.page<MediaPlaylist>(
      part,
      "SELECT id AS ID, name, description FROM playlists WHERE owner = ? ORDER BY id",
      owner,
    );
    return { playlists: items, ...counts };
  }

  /**
   * Names need not be unique: a second call with the same name makes a second playlist.
   */
  create(owner: number, name: string, description: string): MediaPlaylist {
    return { ID: this.core.db.insert("playlists", { owner, name, description }).id, name, description };
  }

  /** Playlists are private. */
  playlist(id: number, owner: number): MediaPlaylist {
    // Another user's playlist gives the same 404 as a missing one.
    const sql = "SELECT id AS ID, name, description FROM playlists WHERE id = ? AND owner = ?";
    const playlist = this.core.db.get<MediaPlaylist>(sql, id, owner);
    if (!playlist) throw new Refusal(404, "This playlist is no longer available");
    return playlist;
  }

  items(playlist: number, language: Language): MediaPlaylistItem[] {
    const sql = "SELECT id AS ID, track AS mediaTrackId FROM playlist_items WHERE playlist = ? ORDER BY id";
    // Looks up each track by itself, as a list of one, and takes the first result. The order is
    // that of adding.
    return this.core.db
      .all<MediaPlaylistItem>(sql, playlist)
      .map((item) => ({ ...item, track: this.catalogue.tracksOf([item.mediaTrackId], language)[0] }));
  }

  /**
   * A track already in the playlist stays where it is.
   */
  put(playlist: number, track: number) {
    const sql = "INSERT OR IGNORE INTO playlist_items (playlist, track) VALUES (?, ?)";
    this.core.db.run(sql, playlist, this.catalogue.checkTrack(track));
  }

  take(playlist: number, track: number) {
    this.core.db.run("DELETE FROM playlist_items WHERE playlist = ? AND track = ?", playlist, track);
  }
}
