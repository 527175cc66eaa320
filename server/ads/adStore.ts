/*
 * Stores classified ads and prepares them for each viewer. An ad is kept whole as JSON in
 * `record`, and `update` derives the search words, town, festival times and position from it, so a
 * record must be changed only through `update` or the lists would filter by old values. Reading
 * goes the other way: a row is checked for visibility, then `describe` removes what the viewer may
 * not know. `readAd` validates a request before it gets here.
 */
import type { User } from "core/session/user";
import type { AdAnswer, AdRequest } from "features/ads";
import { adCategories } from "features/ads/adCategories";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import {
  findCities,
  labelsOf,
  localFirst,
  matchesSearch,
  namesIn,
  reindexSearch,
  toSearchText,
} from "../core/words";
import { findPreachers, readFestival, timesOf } from "../festivals/announcement";
import { findSpot, townOf } from "../outside/placeNames";

export interface StoredAd {
  id: number;
  owner: number;
  record: string;
  createdAt: number;
  latitude: number | null;
  longitude: number | null;
}

type StoredRecord = AdRequest & { district?: string };

/** Festivals are listed until they end; without a date they stay like other ads. */
const isNotOver = (now: string): string =>
  `(endAt IS NULL OR endAt > ${now} OR record ->> 'festivalStartAt' IS NULL)`;

const shortestTitle = 5;
const shortestDescription = 20;

/** Classified ads. The columns beside `record` are those that lists search and filter by. */
export class Ads {
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS ads (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        record TEXT NOT NULL,
        words TEXT NOT NULL,
        city TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        startAt INTEGER,
        endAt INTEGER,
        latitude REAL,
        longitude REAL,
        category TEXT AS (record ->> 'category') STORED
      );
      CREATE INDEX IF NOT EXISTS ads_of_owner ON ads (owner);
      CREATE INDEX IF NOT EXISTS festivals_by_end ON ads (endAt) WHERE endAt IS NOT NULL;
      CREATE TABLE IF NOT EXISTS favorite_ads (
        ad INTEGER NOT NULL REFERENCES ads ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (ad, user)
      ) WITHOUT ROWID;
    `);
    // The callback passes each stored record through `update` again, which rebuilds the derived
    // columns along with the words.
    reindexSearch(core.db, "ads", () => {
      for (const { id, record } of core.db.all<StoredAd>("SELECT * FROM ads"))
        this.update(id, JSON.parse(record));
    });
  }

  /**
   * The row is inserted with placeholders first, because `update` needs its id and creation time
   * to derive the other columns.
   */
  add(owner: number, ad: StoredRecord, createdAt = this.core.clock.now()): number {
    const { id } = this.core.db.insert("ads", { owner, record: "{}", words: "", city: "", createdAt });
    this.update(id, ad);
    return id;
  }

  update(id: number, ad: StoredRecord) {
    const { createdAt } = this.#find(id);
    // Only events have times. An ad moved to another category loses its old ones here, and with no
    // end it stays listed.
    const festival = ad.category === "events" ? timesOf(ad, createdAt) : undefined;
    const spot = findSpot(ad.city, id);
    const words = [
      ad.title,
      ad.description,
      ad.organizerName,
      ad.venueName,
      ad.venueAddress,
      ...labelsOf(({ ads }) => ads.categories, ad.category),
      ...namesIn(ad.city),
      ad.district,
    ];
    this.core.db.run(
      `UPDATE ads SET record = ?, words = ?, city = ?, startAt = ?, endAt = ?, latitude = ?, longitude = ?
       WHERE id = ?`,
      JSON.stringify(ad),
      toSearchText(words),
      townOf(ad.city),
      festival?.startAt,
      festival?.endAt,
      spot?.latitude,
      spot?.longitude,
      id,
    );
  }

  #find(id: number): StoredAd {
    const ad = this.core.db.get<StoredAd>("SELECT * FROM ads WHERE id = ?", id);
    if (!ad) throw new Refusal(404, "This ad is no longer available");
    return ad;
  }

  /**
   * An ad hidden from the viewer gives the same 404 as a missing one, so the answer doesn't reveal
   * that it exists.
   */
  get(id: number, viewer: User): StoredAd {
    const ad = this.#find(id);
    if (!this.core.people.maySee(viewer.ID, ad.owner))
      throw new Refusal(404, "This ad is no longer available");
    return ad;
  }

  /**
   * Visibility is checked first: 403 is only for ads that the user can see but doesn't own.
   */
  getOwn(id: number, user: User): StoredAd {
    const ad = this.get(id, user);
    if (ad.owner !== user.ID) throw new Refusal(403, "You can only do this for yourself");
    return ad;
  }

  /** Ads in the user's city first, then the newest. */
  list(viewer: User, input: Input, tradition: string) {
    const { db } = this.core;
    // An empty filter matches everything: with adType "offering" and category "", only the type
    // narrows the list. The cities come as a JSON list, or null for no city filter. The author's
    // own search words count only if the ad shows their profile; otherwise a search for the name
    // would give a hidden author away. The numbered parameters must keep the order of the
    // arguments below, since several are used more than once.
    const { items, counts } = db.page<StoredAd>(
      input.page(10),
      `SELECT ads.* FROM ads JOIN users ON users.id = owner
       WHERE (?1 = '' OR madh = ?1) AND (?2 = '' OR record ->> 'adType' = ?2) AND (?3 = '' OR category = ?3)
         AND ${matchesSearch("words || iif(record ->> 'showProfile', users.search, '')", "?4")} AND (?5 IS NULL OR ads.city IN (SELECT value FROM json_each(?5)))
         AND ${maySee("?6", "owner")} AND ${isNotOver("?7")}
       ORDER BY ${localFirst("?6", "ads.city")}, ads.id DESC`,
      tradition,
      input.text("adType", 100),
      input.text("category", 100),
      input.words("search"),
      findCities(db, "ads", "city", input.text("city", 300)),
      viewer.ID,
      this.core.clock.now(),
    );
    return { ads: items.map((ad) => this.describe(ad, viewer)), ...counts };
  }

  /** All ads that the user may see, the newest first. */
  listAll(viewer: User): StoredAd[] {
    // These are raw rows, still with the phone number and the owner of ads with a hidden profile,
    // so they must go through `describe` before a viewer gets them.
    const sql = `SELECT * FROM ads WHERE ${maySee("?1", "owner")} AND ${isNotOver("?2")} ORDER BY id DESC`;
    return this.core.db.all<StoredAd>(sql, viewer.ID, this.core.clock.now());
  }

  /**
   * Festivals that are over stay in this list, so authors can still find them.
   */
  listOf(user: User): AdAnswer[] {
    const own = this.core.db.all<StoredAd>("SELECT * FROM ads WHERE owner = ? ORDER BY id DESC", user.ID);
    return own.map((ad) => this.describe(ad, user));
  }

  /** The ad for one viewer: the phone number is for its author only, and authors can hide their profile. */
  describe({ id, owner, record, createdAt }: StoredAd, viewer: User): AdAnswer {
    // Photos and phone are taken out of `ad` so that spreading it below can't pass on their stored
    // form.
    const { photos, phone, festivalTimezone = "", ...ad }: StoredRecord = JSON.parse(record);
    const isOwn = owner === viewer.ID;
    const { preacherChannelIds = [], linkedServiceIds = [] } = ad;
    // The order matters: the empty defaults come before `...ad`, so stored values replace them,
    // and the fields after it replace what is stored. For a hidden profile, others get userId 0
    // and no author.
    return {
      ID: id,
      district: "",
      organizerName: "",
      organizerContact: "",
      venueName: "",
      venueAddress: "",
      ...ad,
      festivalTimezone,
      preacherChannelIds,
      linkedServiceIds,
      userId: isOwn || ad.showProfile ? owner : 0,
      author: isOwn || ad.showProfile ? this.#describeAuthor(owner) : undefined,
      phone: isOwn ? phone : "",
      photos: photos.map((photoUrl) => ({ photoUrl })),
      isFavorite: this.isFavorite(id, viewer.ID),
      CreatedAt: this.core.clock.stamp(createdAt),
      resolvedPreachers: findPreachers(this.core, viewer, ad),
    };
  }

  #describeAuthor(id: number) {
    const { avatarUrl = "", spiritualName = "", karmicName = "" } = this.core.accounts.get(id);
    return { id, avatarUrl, spiritualName, karmicName };
  }

  isFavorite(ad: number, user: number): boolean {
    const sql = "SELECT 1 FROM favorite_ads WHERE ad = ? AND user = ?";
    return this.core.db.get(sql, ad, user) !== undefined;
  }

  /** Returns the new state. */
  toggleFavorite(ad: number, user: number): boolean {
    const { db } = this.core;
    // The deletion also tells the old state: one changed row means it was a favorite and the
    // result is false; none means it wasn't, so it is added and the result is true.
    const { changes } = db.run("DELETE FROM favorite_ads WHERE ad = ? AND user = ?", ad, user);
    if (changes === 0) db.insert("favorite_ads", { ad, user });
    return changes === 0;
  }
}

/** Reads and validates the request of an ad. */
export function readAd(input: Input): AdRequest {
  const line = (name: string) => input.text(name, 300).trim();
  const [title, description] = [input.text("title", 200), input.text("description", 5000)];
  const isFree = input.flag("isFree");
  if (!title.trim() || title.length < shortestTitle) throw new Refusal(400, "Title too short");
  if (!description.trim() || description.length < shortestDescription)
    throw new Refusal(400, "Description too short (min 20 chars)");
  // A free ad costs 0 whatever price was sent, and an empty currency becomes RUB. Each photo is
  // wrapped in an Input of its own because `upload` reads a named field.
  const ad: AdRequest = {
    adType: input.choice("adType", ["offering", "looking"]),
    category: input.choice("category", ["goods", ...adCategories]),
    title: title.trim(),
    description: description.trim(),
    price: isFree ? 0 : input.amount("price"),
    currency: input.text("currency", 10) || "RUB",
    isFree,
    isNegotiable: input.flag("isNegotiable"),
    city: input.requiredText("city", 300).trim(),
    showProfile: input.flag("showProfile"),
    phone: line("phone"),
    photos: input.texts("photos", 5).map((photo) => new Input({ photo }).upload("photo")),
  };
  // Festival fields are read only for events; in other categories they are ignored, not refused.
  return ad.category === "events" ? { ...ad, ...readFestival(input) } : ad;
}
