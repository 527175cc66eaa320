/*
 * Stores cafes, their menus and their tables in SQLite, and turns the rows into what the app
 * receives. What the owner enters is kept as JSON, while values needed for searching, sorting or
 * joining have columns. Order counts, ratings, cooking times and occupied tables are calculated on
 * each read, so nothing has to keep them up to date. Methods that take a cafe and an id find only
 * what belongs to that cafe. Most of them don't check who is asking: callers do this first with
 * `check` or `getFor`.
 */
import { randomBytes } from "node:crypto";
import { isStaff, type User } from "core/session/user";
import type { Cafe, CafeDish, CafeListPage, CafeMenuCategory, CafeRequest, CafeTable } from "features/cafes";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { localFirst, matchesSearch, namesIn, reindexSearch, toSearchText } from "../core/words";
import { findSpot, townOf } from "../outside/placeNames";
import { findOpening } from "./openHours";

/**
 * `record` is a `CafeRecord` as JSON. The coordinates are null if no spot was found for the city.
 */
interface StoredCafe {
  id: number;
  owner: number;
  record: string;
  latitude: number | null;
  longitude: number | null;
}

/**
 * The added fields are results of the subqueries in `selectCafes`, not columns of the table.
 */
type Row = StoredCafe & { orders: number; rating: number; reviewsCount: number; avgPrepTime: number };

interface StoredTable {
  id: number;
  cafe: number;
  number: string;
  name: string;
  seats: number;
  posX: number;
  posY: number;
  code: string;
  reservedAt: number | null;
  /**
   * Calculated by `tablesOf`, 1 or 0. A plain select from `cafe_tables` doesn't have it.
   */
  isOccupied: number;
}

interface StoredDish {
  id: number;
  cafe: number;
  category: number;
  isAvailable: number;
  dish: string;
}

/** A dish as stored in JSON: without the fields that have columns. */
type Dish = Omit<CafeDish, "id" | "categoryId" | "isAvailable">;
/**
 * A table as it is sent: the reservation is an object with a time stamp instead of a bare number.
 */
type SentTable = Omit<CafeTable, "reservedAt" | "guests"> & { upcomingReservation?: { startTime: string } };

/**
 * In milliseconds. An eighth of it, the limit for cooking times below, is 3 hours.
 */
const day = 24 * 3_600_000;
/** How far back cooking times count for the average. */
const remembered = 28 * day;
/** Longer times are ignored: the order was forgotten on the board or meant for another day. */
const longestCooking = day / 8;

/** ?1 is the moment from which cooking times count. */
const selectCafes = `
  SELECT cafes.*,
    (SELECT count(*) FROM cafe_orders WHERE cafe = cafes.id AND status <> 'cancelled') AS orders,
    (SELECT coalesce(round(avg(readyAt - createdAt) / 60000), 0) FROM cafe_orders
      WHERE cafe = cafes.id AND createdAt > ?1 AND readyAt - createdAt < ${longestCooking}) AS avgPrepTime,
    (SELECT coalesce(round(avg(rating), 1), 0) FROM reviews WHERE subject = 'cafe:' || cafes.id) AS rating,
    (SELECT count(*) FROM reviews WHERE subject = 'cafe:' || cafes.id) AS reviewsCount
  FROM cafes JOIN users ON users.id = owner`;

/** Cafes with their menus and tables. */
export class Cafes {
  constructor(readonly core: Core) {
    // The UNIQUE owner limits everybody to one cafe. The cascades remove a cafe's categories,
    // dishes and tables with it, and a category's dishes with the category.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS cafes (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL UNIQUE REFERENCES users ON DELETE CASCADE,
        record TEXT NOT NULL,
        words TEXT NOT NULL,
        latitude REAL,
        longitude REAL
      );
      CREATE TABLE IF NOT EXISTS cafe_categories (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        cafe INTEGER NOT NULL REFERENCES cafes ON DELETE CASCADE,
        name TEXT NOT NULL
      );
      CREATE INDEX IF NOT EXISTS categories_of_cafe ON cafe_categories (cafe);
      CREATE TABLE IF NOT EXISTS cafe_dishes (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        cafe INTEGER NOT NULL REFERENCES cafes ON DELETE CASCADE,
        category INTEGER NOT NULL REFERENCES cafe_categories ON DELETE CASCADE,
        isAvailable INTEGER NOT NULL,
        dish TEXT NOT NULL
      );
      CREATE INDEX IF NOT EXISTS dishes_of_cafe ON cafe_dishes (cafe);
      CREATE TABLE IF NOT EXISTS cafe_tables (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        cafe INTEGER NOT NULL REFERENCES cafes ON DELETE CASCADE,
        number TEXT NOT NULL,
        name TEXT NOT NULL,
        seats INTEGER NOT NULL,
        posX INTEGER NOT NULL,
        posY INTEGER NOT NULL,
        code TEXT NOT NULL UNIQUE,
        reservedAt INTEGER
      );
      CREATE INDEX IF NOT EXISTS tables_of_cafe ON cafe_tables (cafe);
    `);
    // Has to come before the reindexing, because `update` writes this column.
    core.db.addColumn("cafes", "town TEXT NOT NULL DEFAULT ''");
    // Saving each record again through `update` renews its search words, and also its town and
    // coordinates.
    reindexSearch(core.db, "cafes", () => {
      for (const { id, record } of core.db.all<StoredCafe>("SELECT * FROM cafes"))
        this.update(id, JSON.parse(record));
    });
  }

  list(reader: User, input: Input, tradition: string): CafeListPage {
    // The input only picks a key, so no text from the request gets into the SQL. Cafes with equal
    // ratings or order counts are sorted by closeness to the reader's town, then newest first. For
    // "newest" the ids already decide, as no two are equal.
    const order = { rating: "rating DESC", popular: "orders DESC", newest: "cafes.id DESC" };
    const { items, counts } = this.core.db.page<Row>(
      input.page(),
      `${selectCafes} WHERE ${matchesSearch("words", "?2")} AND (?3 = '' OR madh = ?3) AND ${maySee("?4", "owner")}
       ORDER BY ${order[input.choice("sort", ["rating", "popular", "newest"])]}, ${localFirst("?4", "cafes.town")},
         cafes.id DESC`,
      this.#memory(),
      input.words("search"),
      tradition,
      reader.ID,
    );
    return { cafes: items.map((cafe) => this.describe(cafe)), ...counts };
  }

  /**
   * A function, because the 28 days have to be counted from the moment of each query. It fills ?1
   * in `selectCafes`, so it comes first among the values.
   */
  #memory = () => this.core.clock.now() - remembered;

  /**
   * Leaves out cafes whose owner the viewer may not see, as `list` does, but has no pages.
   */
  all(viewer: User): Row[] {
    return this.core.db.all(`${selectCafes} WHERE ${maySee("?2", "owner")}`, this.#memory(), viewer.ID);
  }

  /**
   * Doesn't look at blocks between people. Requests from guests go through `getFor`.
   */
  get(id: number): Row {
    const cafe = this.core.db.get<Row>(`${selectCafes} WHERE cafes.id = ?2`, this.#memory(), id);
    if (!cafe) throw new Refusal(404, "This cafe is no longer available");
    return cafe;
  }

  /** For guests: throws if one of them and the owner has blocked the other. */
  getFor(id: number, guest: number): Row {
    const cafe = this.get(id);
    // The same answer as for a missing cafe, so that guests don't learn that they are blocked.
    if (!this.core.people.maySee(guest, cafe.owner))
      throw new Refusal(404, "This cafe is no longer available");
    return cafe;
  }

  findOf(owner: number): Row | undefined {
    return this.core.db.get<Row>(`${selectCafes} WHERE owner = ?2`, this.#memory(), owner);
  }

  /** For the owner and the community's team: throws for all others. */
  check(id: number, user: User): Row {
    // A missing cafe is a 404 for everybody, before the rights are compared.
    const cafe = this.get(id);
    if (cafe.owner !== user.ID && !isStaff(user)) throw new Refusal(403, "This is for the cafe's staff");
    return cafe;
  }

  /** Route parameters for notifications that open the staff's screens. */
  paramsOf(id: number) {
    const { id: cafeId, name: cafeName } = this.describe(this.get(id));
    return { cafeId, cafeName };
  }

  /** Refreshes all open boards of the cafe. */
  showChange(cafe: number) {
    // Reads just the owner, without the costly subqueries. If the cafe is gone, there is nobody to
    // tell.
    const found = this.core.db.get<StoredCafe>("SELECT owner FROM cafes WHERE id = ?", cafe);
    if (found) this.core.live.tellChange(found.owner, "cafes");
  }

  open(owner: number, cafe: CafeRecord): number {
    // The UNIQUE column would stop a second cafe too, but with a database error instead of a
    // reason.
    if (this.findOf(owner)) throw new Refusal(409, "You have a cafe already");
    // The row starts empty because `update` needs its id. Both steps belong together: a row left
    // at "{}" would have no name or city.
    const { id } = this.core.db.insert("cafes", { owner, record: "{}", words: "" });
    this.update(id, cafe);
    return id;
  }

  /**
   * Replaces the whole record, so callers pass every field and not only the changed ones. Search
   * words, town and coordinates are derived from the same record in one statement, so they can't
   * drift away from it.
   */
  update(id: number, cafe: CafeRecord) {
    const spot = findSpot(cafe.city, id);
    this.core.db.run(
      "UPDATE cafes SET record = ?, words = ?, town = ?, latitude = ?, longitude = ? WHERE id = ?",
      JSON.stringify(cafe),
      toSearchText([cafe.name, cafe.description, cafe.address, ...namesIn(cafe.city)]),
      townOf(cafe.city),
      spot?.latitude,
      spot?.longitude,
      id,
    );
  }

  /** The time at which the cafe next serves: now, unless it is closed. */
  findOpening({ owner, record }: Row): number {
    const { accounts } = this.core;
    // Records without a time zone use the owner's present one, or an empty string if that is
    // unknown too. These defaults stand in for missing fields, not for null.
    const { workingHours = "", timezone = accounts.zoneNameOf(owner) ?? "" }: CafeRecord = JSON.parse(record);
    return findOpening(workingHours, timezone, this.core.clock.now());
  }

  /**
   * Joins the stored record with the calculated values. An open cafe has its opening at the moment
   * `findOpening` read the clock, which isn't later than the second reading here, so `isClosed` is
   * false. The comparison has to stay strict, or open cafes would show as closed within the same
   * millisecond.
   */
  describe(row: Row): Cafe {
    const { id, record, orders, rating, reviewsCount, avgPrepTime } = row;
    // The time zone is taken out because it only serves the calculation on the server.
    const { timezone: _, workingHours = "", ...cafe }: CafeRecord = JSON.parse(record);
    return {
      id,
      ...cafe,
      workingHours,
      isClosed: this.findOpening(row) > this.core.clock.now(),
      logoUrl: cafe.logoUrl ?? "", // null in older records
      coverUrl: cafe.coverUrl ?? "",
      status: "active",
      ordersCount: orders,
      rating,
      reviewsCount,
      avgPrepTime,
    };
  }

  addCategory(cafe: number, name: string): number {
    return this.core.db.insert("cafe_categories", { cafe, name }).id;
  }

  addDish(cafe: number, category: number, dish: Dish, isAvailable = true): number {
    const { db } = this.core;
    // Without this check a dish could be put into another cafe's category, and no menu would show
    // it.
    if (!db.get("SELECT 1 FROM cafe_categories WHERE id = ? AND cafe = ?", category, cafe))
      throw new Refusal(404, "This dish is no longer available");
    return db.insert("cafe_dishes", { cafe, category, isAvailable, dish: JSON.stringify(dish) }).id;
  }

  getDish(cafe: number, id: number): CafeDish {
    // Both ids have to match, so the rights to one cafe don't open the dishes of another.
    const sql = "SELECT * FROM cafe_dishes WHERE id = ? AND cafe = ?";
    const dish = this.core.db.get<StoredDish>(sql, id, cafe);
    if (!dish) throw new Refusal(404, "This dish is no longer available");
    return describeDish(dish);
  }

  /** A partial update. */
  updateDish(cafe: number, id: number, changes: Partial<CafeDish>) {
    // Changes win over stored values, then the fields with columns are split from the JSON. With {
    // price: 5 } all else stays. A key that is present but undefined also overwrites, so leave out
    // what shouldn't change.
    const { id: _, categoryId, isAvailable, ...dish } = { ...this.getDish(cafe, id), ...changes };
    const sql = "UPDATE cafe_dishes SET category = ?, isAvailable = ?, dish = ? WHERE id = ?";
    // The id is enough here, as `getDish` has already refused dishes of other cafes.
    this.core.db.run(sql, categoryId, isAvailable, JSON.stringify(dish), id);
  }

  menuOf(cafe: number): CafeMenuCategory[] {
    const { db } = this.core;
    // One query fetches all dishes, which are then shared out among the categories. A category
    // without dishes stays in the menu with an empty list.
    const dishes = db
      .all<StoredDish>("SELECT * FROM cafe_dishes WHERE cafe = ? ORDER BY id", cafe)
      .map(describeDish);
    return db
      .all<{ id: number; name: string }>(
        "SELECT id, name FROM cafe_categories WHERE cafe = ? ORDER BY id",
        cafe,
      )
      .map(({ id, name }) => ({ id, name, dishes: dishes.filter(({ categoryId }) => categoryId === id) }));
  }

  /**
   * A table is occupied while a dine-in order there is neither completed nor cancelled, so closing
   * the last one frees it without another write. The column name is quoted because TABLE is an SQL
   * keyword.
   */
  tablesOf(cafe: number): StoredTable[] {
    return this.core.db.all(
      `SELECT cafe_tables.*, EXISTS (
         SELECT 1 FROM cafe_orders
         WHERE "table" = cafe_tables.id AND type = 'dine_in' AND status NOT IN ('completed', 'cancelled')
       ) AS isOccupied
       FROM cafe_tables WHERE cafe = ? ORDER BY id`,
      cafe,
    );
  }

  getTable(cafe: number, id: number): StoredTable {
    // Goes through `tablesOf` to get `isOccupied` as well, and to refuse tables of other cafes.
    const table = this.tablesOf(cafe).find((table) => table.id === id);
    if (!table) throw new Refusal(404, "This table is not there");
    return table;
  }

  /** Guests with an open order at the table: "Anna, K-1001". */
  guestsAt(table: number): string[] {
    const { accounts, db } = this.core;
    const orders = db.all<{ id: number; guest: number | null; name: string | null }>(
      `SELECT id, guest, request ->> 'customerName' AS name FROM cafe_orders
       WHERE "table" = ? AND status NOT IN ('completed', 'cancelled')`,
      table,
    );
    // The name given with the order comes first, then the account's. If there is neither, only the
    // number remains: "K-1001".
    return orders.map(({ id, guest, name }) =>
      [name || (guest && nameOf(accounts.get(guest))), numberOf(id)].filter(Boolean).join(", "),
    );
  }

  updateTable(cafe: number, id: number, { number, name, seats }: ReturnType<typeof readTable>) {
    // Passes the table's own id, so that saving it with an unchanged number isn't a conflict with
    // itself.
    this.#checkNumber(cafe, number, id);
    const sql = "UPDATE cafe_tables SET number = ?, name = ?, seats = ? WHERE id = ? AND cafe = ?";
    this.core.db.run(sql, number, name, seats, id, cafe);
  }

  /**
   * Refused while guests are seated: their order would lose its table, and their call for the waiter would get lost.
   */
  removeTable(cafe: number, id: number) {
    const guests = this.guestsAt(id).join("; ");
    // Without open orders the joined text is empty, which counts as false, and the table is
    // deleted.
    if (guests) throw new Refusal(409, "Guests are at this table: {guests}", { values: { guests } });
    this.core.db.run("DELETE FROM cafe_tables WHERE id = ? AND cafe = ?", id, cafe);
  }

  /**
   * Table numbers are unique in a cafe, because waiters go by them. Existing duplicates stay valid until they are
   * changed.
   */
  #checkNumber(cafe: number, number: string, own?: number) {
    // Ignores case: "a1" is taken if there is an "A1". If two tables are already called "5", each
    // can still change its name or seats, because its own number is kept. A new table has no `own`
    // id, so for it every match is a conflict.
    const tables = this.tablesOf(cafe);
    const isKept = tables.some((table) => table.id === own && table.number === number);
    const isTaken = tables.some(
      (table) => table.number.toLowerCase() === number.toLowerCase() && table.id !== own,
    );
    if (isTaken && !isKept)
      throw new Refusal(409, "There is a table {number} already", { values: { number } });
  }

  /** The code is printed on the table, and must not be guessable. */
  addTable(cafe: number, table: Pick<CafeTable, "number" | "name" | "seats" | "posX" | "posY">): StoredTable {
    this.#checkNumber(cafe, table.number);
    // 12 random bytes make 16 characters that can stand in a URL without escaping.
    const code = randomBytes(12).toString("base64url");
    const { id } = this.core.db.insert("cafe_tables", { cafe, ...table, code });
    // Reads the row back, because `isOccupied` comes from the query and not from the insert.
    return this.getTable(cafe, id);
  }

  /**
   * Takes out `code`, so that what is printed on the table isn't sent along with it. Without a
   * reservation the field is undefined and disappears from the JSON.
   */
  describeTable({ code, cafe, reservedAt, isOccupied, ...table }: StoredTable): SentTable {
    const upcomingReservation = reservedAt ? { startTime: this.core.clock.stamp(reservedAt) } : undefined;
    return { ...table, isOccupied: isOccupied === 1, isActive: true, upcomingReservation };
  }
}

/**
 * Order 1 is "K-1001". The number grows longer from order 9000 on, "K-10000", so don't rely on
 * four digits.
 */
export const numberOf = (order: number): string => `K-${1000 + order}`;

/**
 * SQLite has no booleans, so 1 becomes true here. The columns hold the id, category and
 * availability, the JSON all the rest.
 */
const describeDish = ({ id, category, isAvailable, dish }: StoredDish): CafeDish => ({
  id,
  categoryId: category,
  ...(JSON.parse(dish) as Dish),
  isAvailable: isAvailable === 1,
});

export interface CafeRecord extends CafeRequest {
  workingHours?: string;
  /** The time zone of `workingHours`: "Europe/Moscow". Missing if it was unknown when they were entered. */
  timezone?: string;
}

/**
 * Leaves `timezone` unset. Unless the caller adds it, the opening hours follow the owner's zone.
 */
export function readCafe(input: Input): CafeRecord {
  const line = (name: string) => input.text(name, 300).trim();
  return {
    name: input.requiredText("name", 100).trim(),
    description: input.text("description", 5000),
    city: input.requiredText("city", 100).trim(),
    address: line("address"),
    phone: line("phone"),
    email: line("email"),
    website: line("website"),
    telegram: line("telegram"),
    instagram: line("instagram"),
    workingHours: line("workingHours"),
    hasDelivery: input.flag("hasDelivery"),
    hasTakeaway: input.flag("hasTakeaway"),
    hasDineIn: input.flag("hasDineIn"),
    logoUrl: input.upload("logoUrl"),
    coverUrl: input.upload("coverUrl"),
  };
}

/**
 * Neutral values for every field that the JSON holds. The object and its two arrays are shared,
 * and a spread copies only the outer level: replace the lists, don't push into them.
 */
export const plainDish: Dish = {
  name: "",
  description: "",
  price: 0,
  oldPrice: 0,
  imageUrl: "",
  isVegetarian: false,
  isSpicy: false,
  isGlutenFree: false,
  weight: 0,
  calories: 0,
  cookingTime: 0,
  ingredients: [],
  modifiers: [],
};

/**
 * More than 100 seats become 100 without an error.
 */
export const readTable = (input: Input) => ({
  number: input.requiredText("number", 20).trim(),
  name: input.text("name", 100).trim(),
  seats: Math.min(input.id("seats"), 100),
});

/**
 * The columns are integers, so positions are rounded, then capped: 33.6 becomes 34, and 140
 * becomes 100.
 */
export const readPlace = (input: Input) => ({
  posX: Math.min(Math.round(input.amount("posX")), 100),
  posY: Math.min(Math.round(input.amount("posY")), 100),
});
