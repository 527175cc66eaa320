/*
 * Stores the shops and decides who may see them. readShop turns a form into a request, open
 * inserts a bare row, and update fills it and derives search text, town and coordinates from the
 * request. Readers get rows through list, findOpen or get, which require that the shop is open and
 * its owner visible to them, though get lets owners in early. describe then makes the app's
 * version of a row, with distance and rating.
 */
import type { User } from "core/session/user";
import type { Shop, ShopRequest, ShopsPage } from "features/market";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { localFirst, matchesSearch, namesIn, reindexSearch, toSearchText } from "../core/words";
import { findCity, townOf } from "../outside/placeNames";
import { distance, type Position } from "../outside/places";
import { shopCategories } from "./categories";

export interface StoredShop {
  id: number;
  owner: number;
  record: string;
  /** When the shop is approved automatically. */
  opensAt: number;
  plan: string;
  boostedUntil: number;
  ratings: number;
  reviewsCount: number;
  latitude: number | null;
  longitude: number | null;
}

/**
 * A shop as selectShops returns it; the count of products is computed by the query, not stored.
 */
type Row = StoredShop & { productsCount: number };

/** Simulated time until a shop is approved, in ms. */
const timeToApprove = 5000;

/**
 * Joins the owner's user row, so that conditions added to it can also test the owner's madh.
 */
const selectShops = `
  SELECT shops.*, (SELECT count(*) FROM products WHERE shop = shops.id) AS productsCount
  FROM shops JOIN users ON users.id = shops.owner`;

/** The users' shops, at most one each. */
export class Shops {
  constructor(readonly core: Core) {
    // The UNIQUE owner is what limits each user to one shop.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS shops (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL UNIQUE REFERENCES users ON DELETE CASCADE,
        record TEXT NOT NULL,
        search TEXT NOT NULL,
        category TEXT AS (record ->> 'category') STORED,
        opensAt INTEGER NOT NULL,
        plan TEXT NOT NULL DEFAULT 'basic',
        boostedUntil INTEGER NOT NULL DEFAULT 0,
        ratings INTEGER NOT NULL DEFAULT 0,
        reviewsCount INTEGER NOT NULL DEFAULT 0,
        latitude REAL,
        longitude REAL
      );
    `);
    core.db.addColumn("shops", "town TEXT NOT NULL DEFAULT ''");
    // Products can be found by their shop's name too.
    core.db.addColumn("shops", "nameWords TEXT NOT NULL DEFAULT ''");
    // Goes through update, because the search text, nameWords, town and coordinates all follow
    // from the record.
    reindexSearch(core.db, "shops", () => {
      for (const { id, record } of core.db.all<StoredShop>("SELECT * FROM shops"))
        this.update(id, JSON.parse(record));
    });
  }

  /** All open shops: boosted ones first, then those near the reader, the best rated first. */
  list(reader: User, input: Input, tradition: string): ShopsPage {
    // The factor 1.0 prevents integer division, which would rank 14 / 3 as 4 instead of 4.67. max
    // keeps the divisor above zero, so a shop without reviews ranks as 0.
    const { items, counts } = this.core.db.page<Row>(
      input.page(),
      `${selectShops} WHERE opensAt <= ?1 AND (?2 = '' OR category = ?2) AND ${matchesSearch("shops.search", "?3")}
         AND (?4 = '' OR madh = ?4) AND ${maySee("?5", "owner")}
       ORDER BY boostedUntil > ?1 DESC, ${localFirst("?5", "shops.town")},
         ratings * 1.0 / max(reviewsCount, 1) DESC, shops.id DESC`,
      this.core.clock.now(),
      input.text("category", 100),
      input.words("search"),
      tradition,
      reader.ID,
    );
    const home = findHome(reader);
    return { shops: items.map((shop) => this.describe(shop, home)), ...counts };
  }

  /**
   * Returns all matching shops at once, without pages; an empty tradition matches every owner.
   */
  findOpen(viewer: User, tradition = ""): Row[] {
    const sql = `${selectShops} WHERE opensAt <= ?1 AND ${maySee("?2", "owner")} AND (?3 = '' OR madh = ?3)`;
    return this.core.db.all(sql, this.core.clock.now(), viewer.ID, tradition);
  }

  /** Until it opens, a shop is visible to its owner only. */
  get(id: number, user: Pick<User, "ID">): Row {
    const shop = this.core.db.get<Row>(`${selectShops} WHERE shops.id = ?`, id);
    const isOpen = shop && (shop.owner === user.ID || shop.opensAt <= this.core.clock.now());
    // Shops that are missing, not open yet or hidden from the user get the same answer, so it
    // doesn't reveal which case applies.
    if (!isOpen || !this.core.people.maySee(user.ID, shop.owner))
      throw new Refusal(404, "This shop is no longer available");
    return shop;
  }

  findOf(owner: number): Row | undefined {
    return this.core.db.get<Row>(`${selectShops} WHERE owner = ?`, owner);
  }

  ownOf(user: User): Row {
    const shop = this.findOf(user.ID);
    if (!shop) throw new Refusal(404, "You don't have a shop yet");
    return shop;
  }

  /**
   * Callers may pass their own opensAt; otherwise the shop opens 5 seconds from now.
   */
  open(owner: number, shop: ShopRequest, opensAt = this.core.clock.now() + timeToApprove): number {
    if (this.findOf(owner)) throw new Refusal(409, "You have a shop already");
    // The empty record and search text are placeholders that update replaces right away.
    const { id } = this.core.db.insert("shops", { owner, record: "{}", search: "", opensAt });
    this.update(id, shop);
    return id;
  }

  /**
   * Replaces the whole record and everything derived from it, so the request must be complete. The
   * plan, the boost and the ratings stay as they are.
   */
  update(id: number, shop: ShopRequest) {
    const { name, description, address, category, city } = shop;
    const label = shopCategories.find(({ id }) => id === category)?.label;
    const place = findCity(city);
    this.core.db.run(
      "UPDATE shops SET record = ?, search = ?, nameWords = ?, town = ?, latitude = ?, longitude = ? WHERE id = ?",
      JSON.stringify(shop),
      toSearchText([name, description, address, ...Object.values(label ?? {}), ...namesIn(city)]),
      toSearchText([name]),
      townOf(city),
      place?.latitude,
      place?.longitude,
      id,
    );
  }

  /** Includes the distance `from` a position. */
  describe(shop: Row, from?: Position): Shop {
    const { clock } = this.core;
    const { latitude, longitude } = shop;
    // Compares with null, because 0 is a valid coordinate.
    const place = latitude !== null && longitude !== null ? { latitude, longitude } : undefined;
    const { logoUrl = "", coverUrl = "", ...record }: ShopRequest = JSON.parse(shop.record);
    // A distance of 0 also stands for an unknown one, when either position is missing, just as
    // missing coordinates are sent as 0.
    return {
      ID: shop.id,
      ownerId: shop.owner,
      ...record,
      logoUrl,
      coverUrl,
      status: shop.opensAt <= clock.now() ? "active" : "pending",
      rating: average(shop),
      productsCount: shop.productsCount,
      latitude: latitude ?? 0,
      longitude: longitude ?? 0,
      isApproximate: true,
      distance: from && place ? distance(from, place) : 0,
    };
  }
}

/** The user's position, or that of their city. */
function findHome({ latitude, longitude, city = "", country }: User): Position | undefined {
  // A coordinate of 0 counts as missing here and leads to the city instead.
  return latitude && longitude ? { latitude, longitude } : findCity(city, country);
}

/**
 * Rounds to one decimal: 14 / 3 is 4.667, times 10 rounds to 47, which gives 4.7. Without reviews
 * the result is 0.
 */
export function average({ ratings, reviewsCount }: { ratings: number; reviewsCount: number }): number {
  return reviewsCount > 0 ? Math.round((ratings / reviewsCount) * 10) / 10 : 0;
}

export function readShop(input: Input): ShopRequest {
  // Reads an optional field of one line, without surrounding spaces.
  const line = (name: string) => input.text(name, 300).trim();
  return {
    name: input.requiredText("name", 200).trim(),
    description: input.text("description", 5000).trim(),
    category: line("category"),
    city: input.requiredText("city", 100).trim(),
    address: line("address"),
    phone: line("phone"),
    email: line("email"),
    telegram: line("telegram"),
    instagram: line("instagram"),
    website: line("website"),
    logoUrl: input.upload("logoUrl"),
    coverUrl: input.upload("coverUrl"),
  };
}
