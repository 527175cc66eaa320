/*
 * Keeps tracks, stations, broadcasts and series in one table, told apart by kind, with each
 * entry's details as a JSON record. Entries come in through add with texts in several languages.
 * On the way out, a query picks the rows and a show function or a mapping takes the reader's
 * language from the record and builds the addresses. Traditions are translated to the catalogue's
 * own ids before they are compared. Series have no rows for their seasons and episodes, whose ids
 * are computed from their position.
 */
import type { MediaCategory, MediaTrack, RadioStation, TVChannel, VideoSeries } from "features/multimedia";
import type { Core } from "../core/core";
import type { Database } from "../core/database";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { matchesSearch, reindexSearch, toSearchText } from "../core/words";
import type { SoundName } from "../seeds/mediaSounds";
import { type Broadcast, categories, type Series, type Station, type Track } from "./demoCatalogue";
import type { Radio } from "./radio";

type Kind = "track" | "station" | "broadcast" | "series";

/**
 * What the shared select returns; the rest of an entry is inside the record.
 */
interface Row {
  id: number;
  record: string;
  /** The number of users who have it among their favourites. */
  likes: number;
}

/** The catalogue's id for each tradition of god mode. */
const traditionIds: Record<string, string | undefined> = {
  ISKCON: "iskcon",
  "Brahma-Madhva-Gaudiya": "gaudiya",
  "Sri Sampradaya (Vishishtadvaita)": "srivaishnava",
};

/**
 * Ends after the table's name, so each query appends its own conditions. The likes are counted
 * anew each time.
 */
const select = `SELECT id, record, (SELECT count(*) FROM media_favorites WHERE track = media.id) AS likes FROM media`;

/** Tracks, series, stations and broadcasts, in the reader's language. */
export class Catalogue {
  constructor(
    readonly core: Core,
    readonly radio: Radio,
  ) {
    // madh is generated from the record and becomes an empty string if the record has none, so
    // comparisons never meet NULL. Such an entry is left out as soon as a tradition is asked for.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS media (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        kind TEXT NOT NULL,
        record TEXT NOT NULL,
        search TEXT NOT NULL,
        madh TEXT AS (coalesce(record ->> 'madh', '')) STORED
      );
      CREATE INDEX IF NOT EXISTS media_by_kind ON media (kind, id);
    `);
    reindexSearch(core.db, "media", () => {
      for (const { id, record } of core.db.all<Row>("SELECT id, record FROM media"))
        core.db.run("UPDATE media SET search = ? WHERE id = ?", searchTextOf(JSON.parse(record)), id);
    });
  }

  /**
   * Stores an entry of any kind and returns its id, which is unique across all kinds.
   */
  add(kind: Kind, record: Track | Station | Broadcast | Series): number {
    const { clock, db } = this.core;
    // Turns an age in days into a fixed time: 2 days ago is now minus 172,800,000 ms. Without an
    // age, or with 0, it stays undefined and JSON.stringify leaves it out.
    const CreatedAt =
      "daysAgo" in record && record.daysAgo
        ? clock.stamp(clock.now() - record.daysAgo * 24 * 3_600_000)
        : undefined;
    return db.insert("media", {
      kind,
      record: JSON.stringify({ ...record, CreatedAt }),
      search: searchTextOf(record),
    }).id;
  }

  categories(type: string, language: Language): MediaCategory[] {
    // An empty type selects the categories of all types.
    return categories
      .filter((category) => !type || category.type === type)
      .map(({ ID, name }) => ({ ID, name: name[language] }));
  }

  /** Matching tracks in the order of the catalogue; without a limit, all of them. */
  tracks(input: Input, tradition: string, language: Language): MediaTrack[] {
    const line = (name: string) => input.text(name, 300).trim();
    // An empty text, or 0 for the category, switches its filter off, and the remaining ones must
    // all match. The wanted madh and the reader's tradition are separate filters, so two different
    // ones give no tracks. A track without a language matches every language, because coalesce
    // puts the wanted one in its place.
    const rows = this.core.db.all<Row>(
      `${select} WHERE kind = 'track'
         AND (?1 = '' OR record ->> 'mediaType' = ?1) AND (?2 = 0 OR record ->> 'category' = ?2)
         AND (?3 = '' OR madh = ?3) AND (?4 = '' OR madh = ?4) AND ${matchesSearch("search", "?5")}
         AND (?6 = '' OR record ->> 'sourceContext' = ?6) AND (?7 = '' OR record ->> 'yogaStyle' = ?7)
         AND (?8 = '' OR coalesce(record ->> 'language', ?8) = ?8) AND (NOT ?9 OR record ->> 'isFeatured')
       ORDER BY id LIMIT ?10 OFFSET ?11`,
      line("type"),
      input.optionalId("categoryId") ?? 0,
      line("madh"),
      this.#idOf(tradition),
      input.words("search"),
      line("sourceContext"),
      line("yogaStyle"),
      line("language"),
      line("featured") === "true",
      ...this.#part(input),
    );
    return rows.map((row) => showTrack(row, language));
  }

  /** In the order of the ids, without those that no longer exist. */
  tracksOf(ids: number[], language: Language): MediaTrack[] {
    // Asks for one id at a time, which keeps the given order and any repeated ids. The empty array
    // makes flatMap drop an id that has no track.
    return ids.flatMap((id) => {
      const row = this.core.db.get<Row>(`${select} WHERE id = ? AND kind = 'track'`, id);
      return row ? showTrack(row, language) : [];
    });
  }

  /**
   * Returns the id it was given, or throws a 404 if there is no such track, so it can be used
   * inside an expression.
   */
  checkTrack(id: number): number {
    return this.#find("track", id).id;
  }

  /**
   * A station is online if its programme has any entries, whatever the time. Its stream address
   * leads to this server and contains the id.
   */
  stations(wanted: string, tradition: string, language: Language): RadioStation[] {
    return this.#list("station", wanted, tradition).map(({ id, record }) => {
      const { name, description, picture, programme }: Station = JSON.parse(record);
      return {
        ID: id,
        name: name[language],
        description: description[language],
        logoUrl: pictureOf(picture),
        streamUrl: `/api/multimedia/radio/${id}/stream`,
        status: programme.length > 0 ? "online" : "offline",
        viewerCount: this.radio.listeners(id),
      };
    });
  }

  programmeOf(station: number): Station["programme"] {
    return JSON.parse(this.#find("station", station).record).programme;
  }

  broadcasts(wanted: string, tradition: string, language: Language): TVChannel[] {
    // The record's from decides how a broadcast is played. With hosting it is a YouTube address;
    // otherwise it is an HLS playlist on this server. With nowhere the address is still sent, but
    // the channel is marked offline and not live.
    return this.#list("broadcast", wanted, tradition).map(({ id, record }) => {
      const { name, description, picture, from }: Broadcast = JSON.parse(record);
      return {
        ID: id,
        name: name[language],
        description: description[language],
        logoUrl: pictureOf(picture),
        streamUrl: from === "hosting" ? hostedAddress("dawn-temple") : `/api/multimedia/tv/${id}/live.m3u8`,
        streamType: from === "hosting" ? "youtube" : "hls",
        isLive: from !== "nowhere",
        status: from === "nowhere" ? "offline" : "online",
      };
    });
  }

  /**
   * True only for broadcasts that come from this server. A hosted one gives false, although
   * broadcasts shows it as live.
   */
  isOnAir(broadcast: number): boolean {
    return JSON.parse(this.#find("broadcast", broadcast).record).from === "here";
  }

  series(language: Language): VideoSeries[] {
    return this.#list("series", "", "").map((row) => showSeries(row, language));
  }

  oneSeries(id: number, language: Language): VideoSeries {
    return showSeries(this.#find("series", id), language);
  }

  /**
   * Lists one kind by id. The wanted madh and the reader's tradition both have to match, unless
   * they are empty.
   */
  #list(kind: Kind, wanted: string, tradition: string): Row[] {
    return this.core.db.all(
      `${select} WHERE kind = ?1 AND (?2 = '' OR madh = ?2) AND (?3 = '' OR madh = ?3) ORDER BY id`,
      kind,
      wanted,
      this.#idOf(tradition),
    );
  }

  #find(kind: Kind, id: number): Row {
    // All kinds share one sequence of ids, so the kind is part of the condition: the id of a
    // station is a 404 when a track is asked for.
    const row = this.core.db.get<Row>(`${select} WHERE kind = ? AND id = ?`, kind, id);
    if (!row) throw new Refusal(404, "This is not in the media library any more");
    return row;
  }

  /** An unknown tradition is passed on as it is and matches nothing. */
  #idOf(tradition: string): string {
    // An empty tradition stays empty, which turns the filter off. ISKCON becomes iskcon.
    return tradition && (traditionIds[tradition] ?? tradition);
  }

  #part(input: Input): [limit: number, offset: number] {
    // SQLite takes a limit of -1 as no limit. The page is read only if the request names a limit,
    // so that other requests get everything.
    if (!input.has("limit")) return [-1, 0];
    const { limit, offset } = input.page();
    return [limit, offset];
  }
}

/** The tracks that play these recordings, for other features. */
export const findTracks = (db: Database, sounds: SoundName[], language: Language): MediaTrack[] =>
  db
    .all<Row>(
      `${select} WHERE kind = 'track' AND record ->> 'file' IN (SELECT value FROM json_each(?)) ORDER BY id`,
      JSON.stringify(sounds),
    )
    .map((row) => showTrack(row, language));

/**
 * Takes the names in all languages, so a search works whatever language the reader uses. Tracks
 * and series have a title, the others a name, and an entry without an artist adds none.
 */
function searchTextOf(record: Track | Station | Broadcast | Series): string {
  const names = "title" in record ? record.title : record.name;
  const artists = "artist" in record ? record.artist : {};
  return toSearchText([...Object.values(names), ...Object.values<string>(artists)]);
}

function showTrack({ id, record, likes }: Row, language: Language): MediaTrack {
  const track: Track & { CreatedAt?: string } = JSON.parse(record);
  // The file is either the name of a recording among the uploads or an object with the id of a
  // hosted video. Only the second kind gets a youtubeUrl, which is then the url as well.
  const address = typeof track.file === "object" ? hostedAddress(track.file.hosted) : undefined;
  const ending = track.mediaType === "audio" ? "mp3" : "mp4";
  // The likes shown are the record's own number plus the users' favourites: 120 and 3 give 123.
  return {
    ID: id,
    title: track.title[language],
    artist: track.artist[language],
    description: track.description[language],
    duration: track.duration,
    thumbnailUrl: pictureOf(track.picture),
    mediaType: track.mediaType,
    url: address ?? `/uploads/media-${track.file}.${ending}`,
    viewCount: track.viewCount,
    likeCount: track.likeCount + likes,
    isFeatured: track.isFeatured ?? false,
    isActive: true,
    youtubeUrl: address,
    CreatedAt: track.CreatedAt,
  };
}

const pictureOf = (scene: string) => `/uploads/media-${scene}.png`;
const hostedAddress = (id: string) => `https://www.youtube.com/watch?v=${id}`;

/**
 * Expects seasons as a list of lists of episodes, and numbers both from 1 by their position.
 */
function showSeries({ id, record }: Row, language: Language): VideoSeries {
  const {
    title,
    genre,
    description,
    year,
    picture,
    isFeatured = false,
    seasons,
  }: Series = JSON.parse(record);
  // The second season of series 7 gets the id 702 and its third episode 70203. Inserting a season
  // or an episode before others changes the ids after it, and a list of more than 100 would run
  // into the ids of the next series or season. View counts are made from the position too: that
  // episode has 940 - 310 - 174 = 456.
  return {
    id,
    title: title[language],
    genre: genre[language],
    year,
    coverImageURL: pictureOf(picture),
    isFeatured,
    description: description[language],
    seasons: seasons.map((episodes, season) => ({
      id: id * 100 + season + 1,
      number: season + 1,
      episodes: episodes.map((episode, index) => ({
        id: (id * 100 + season + 1) * 100 + index + 1,
        number: index + 1,
        title: episode.title[language],
        duration: 12,
        viewCount: 940 - season * 310 - index * 87,
        videoURL: `/uploads/media-${episode.scene}.mp4`,
        thumbnailURL: pictureOf(episode.scene),
      })),
    })),
  };
}
