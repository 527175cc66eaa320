/*
 * Keeps services in SQLite and turns them into what clients receive. The provider's input is
 * stored whole as JSON text, which the queries look into with ->>, while a separate column holds
 * the searchable words; update writes both together. Requests of a particular user go through get,
 * getOwn or show, which decide whether that user may have the service. The plain readers such as
 * find, tariffsOf and datesOf check no user, so their callers must. Everything sent out is built
 * by describe, which blanks the meeting link, or by describeOwn, which puts it back.
 */
import type { User } from "core/session/user";
import type {
  BookableService,
  ServiceRequest,
  ServiceScheduleEntry,
  ServicesPage,
  ServiceTariff,
  ServiceWeeklySchedule,
} from "features/services";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import type { Passage } from "../core/knowledge";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { labelsOf, localFirst, matchesSearch, namesIn, reindexSearch, toSearchText } from "../core/words";
import { distance } from "../outside/places";

/** What the provider enters. The formats are a JSON list as text, in requests and responses too. */
export interface Offer extends Required<ServiceRequest> {
  offlineLat?: number;
  offlineLng?: number;
  isSelvara?: boolean;
  language?: string;
}

/**
 * A row as the database returns it: offer is still JSON text and must be parsed before use.
 */
interface StoredService {
  id: number;
  owner: number;
  offer: string;
  status: string;
  views: number;
}

type SentService = Omit<BookableService, keyof Offer> & Offer;
type SentPage = Omit<ServicesPage, "services"> & { services: SentService[] };

/** Services with their tariffs and schedules. */
export class Offers {
  /**
   * Creates the tables on first use. IF NOT EXISTS leaves an existing table as it is, so changing
   * a column here doesn't reach databases that already have the table.
   */
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS services (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        offer TEXT NOT NULL,
        words TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'draft',
        views INTEGER NOT NULL DEFAULT 0
      );
      CREATE INDEX IF NOT EXISTS services_of_owner ON services (owner);
      CREATE TABLE IF NOT EXISTS tariffs (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        service INTEGER NOT NULL REFERENCES services ON DELETE CASCADE,
        name TEXT NOT NULL,
        price REAL NOT NULL,
        durationMinutes INTEGER NOT NULL,
        sessionsCount INTEGER NOT NULL,
        isDefault INTEGER NOT NULL,
        maxBonusQmxPercent INTEGER NOT NULL DEFAULT 0
      );
      CREATE INDEX IF NOT EXISTS tariffs_of_service ON tariffs (service);
      CREATE TABLE IF NOT EXISTS service_dates (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        service INTEGER NOT NULL REFERENCES services ON DELETE CASCADE,
        isActive INTEGER NOT NULL,
        timeStart TEXT NOT NULL,
        specificDate TEXT NOT NULL,
        dayOfWeek INTEGER
      );
      CREATE INDEX IF NOT EXISTS dates_of_service ON service_dates (service);
      CREATE TABLE IF NOT EXISTS service_weeks (
        service INTEGER PRIMARY KEY REFERENCES services ON DELETE CASCADE,
        week TEXT NOT NULL
      );
    `);
    // Rebuilds the search words by saving each stored offer again unchanged, so that old rows
    // follow changes in how update makes them.
    reindexSearch(core.db, "services", () => {
      for (const { id, offer } of core.db.all<StoredService>("SELECT * FROM services"))
        this.update(id, JSON.parse(offer));
    });
  }

  list(reader: User, input: Input, tradition: string): SentPage {
    const word = (name: string) => input.text(name, 100);
    const [near, radius] = [readPosition(input), input.number("radiusKm")];
    // The numbered placeholders must match the order of the values below: the five names in the
    // template take ?3 (category) to ?7 (language). An empty string switches a filter off. For
    // isSelvara, "false" also finds offers that lack the field, as they count as 0. For the
    // distance, null means no filter, while an empty list finds nothing.
    const { items, counts } = this.core.db.page<StoredService>(
      input.page(20, 200),
      `SELECT services.* FROM services JOIN users ON users.id = owner
       WHERE status = 'active' AND ${matchesSearch("words || char(10) || users.search", "?1")} AND (?2 = '' OR madh = ?2)
         AND ${["category", "scheduleType", "channel", "accessType", "language"].map((name, index) => `(?${index + 3} = '' OR offer ->> '${name}' = ?${index + 3})`).join(" AND ")}
         AND (?8 = '' OR coalesce(offer ->> 'isSelvara', 0) = (?8 = 'true'))
         AND (?9 IS NULL OR services.id IN (SELECT value FROM json_each(?9)))
         AND ${maySee("?10", "owner")}
       ORDER BY ${localFirst("?10")}, services.id DESC`,
      input.words("search"),
      tradition,
      word("category"),
      word("scheduleType"),
      word("channel"),
      word("accessType"),
      word("language"),
      input.choice("isSelvara", ["", "true", "false"]),
      near && radius !== undefined ? JSON.stringify(this.#findNear(near, radius)) : null,
      reader.ID,
    );
    return { services: items.map((service) => this.describe(service)), ...counts };
  }

  /**
   * Measures the distance to each service that has coordinates, whatever its status; the query in
   * list then applies the other conditions to these ids. A service exactly at the radius is
   * included.
   */
  #findNear(near: { latitude: number; longitude: number }, radius: number): number[] {
    const placed = this.core.db.all<{ id: number; latitude: number; longitude: number }>(
      `SELECT id, offer ->> 'offlineLat' AS latitude, offer ->> 'offlineLng' AS longitude FROM services
       WHERE offer ->> 'offlineLat' IS NOT NULL`,
    );
    return placed.filter((service) => distance(near, service) <= radius).map(({ id }) => id);
  }

  /** The services that the assistant can find. */
  listPassages(reader: User): Passage[] {
    const sql = `SELECT * FROM services WHERE status = 'active' AND ${maySee("?1", "owner")}`;
    const active = this.core.db.all<StoredService>(sql, reader.ID);
    return active.map((service) => {
      const { title, description }: Offer = JSON.parse(service.offer);
      const { karmicName, spiritualName } = this.core.accounts.get(service.owner);
      // The provider's names become part of the text; filtering drops a missing one without
      // leaving a stray space.
      const text = `${description}\n\n${[karmicName, spiritualName].filter(Boolean).join(" ")}`;
      return { id: service.id, title, text, kind: "service", url: `/services/${service.id}` };
    });
  }

  /**
   * Includes drafts and the meeting links, newest first.
   */
  listOwn(user: User): SentService[] {
    const own = this.core.db.all<StoredService>(
      "SELECT * FROM services WHERE owner = ? ORDER BY id DESC",
      user.ID,
    );
    return own.map((service) => this.describeOwn(service));
  }

  /**
   * Doesn't check who is asking. Callers can rely on getting a row, since an unknown id throws.
   */
  find(id: number): StoredService {
    const service = this.core.db.get<StoredService>("SELECT * FROM services WHERE id = ?", id);
    if (!service) throw new Refusal(404, "This service is no longer available");
    return service;
  }

  /** Throws if the service can't be booked. */
  checkOffered(id: number) {
    // An unknown id already throws in find, with the same message as a service that isn't active
    // or has no tariff.
    if (this.find(id).status !== "active" || this.tariffsOf(id).length === 0)
      throw new Refusal(404, "This service is no longer available");
  }

  /** Drafts are visible to their owner only. */
  get(id: number, user: User): StoredService {
    const service = this.find(id);
    const isOut = service.owner === user.ID || service.status !== "draft";
    // Answers as if the service didn't exist, so the reader can't tell a hidden one from a missing
    // one.
    if (!isOut || !this.core.people.maySee(user.ID, service.owner))
      throw new Refusal(404, "This service is no longer available");
    return service;
  }

  /** Also counts the view, once per user and day. */
  show(id: number, user: User): SentService {
    // Has to be known before the lookup, because get would refuse a client whom the owner has
    // blocked since confirming.
    const isAgreed = this.#isAgreed(id, user.ID);
    const service = isAgreed ? this.find(id) : this.get(id, user);
    if (service.owner !== user.ID && this.core.reviews.see(subjectOf(id), user))
      this.core.db.run("UPDATE services SET views = views + 1 WHERE id = ?", id);
    // The row is read again so that viewsCount includes a view counted just above.
    return service.owner === user.ID || isAgreed ? this.describeOwn(service) : this.describe(this.find(id));
  }

  /** A client with a confirmed booking must be able to see the meeting place until its end, even after a block. */
  #isAgreed(id: number, user: number): boolean {
    const sql =
      "SELECT 1 FROM bookings WHERE service = ? AND client = ? AND status = 'confirmed' AND endsAt > ?";
    return this.core.db.get(sql, id, user, this.core.clock.now()) !== undefined;
  }

  getOwn(id: number, user: User): StoredService {
    // Going through get first means that another user's draft gives 404; the 403 is left for
    // services that the user may see.
    const service = this.get(id, user);
    if (service.owner !== user.ID) throw new Refusal(403, "You can only do this for yourself");
    return service;
  }

  /**
   * Inserts placeholders and lets update fill them, so the search words are made in one place. The
   * new service is a draft without tariffs, and checkOffered refuses it until it has a tariff and
   * is active.
   */
  add(owner: number, offer: Offer): number {
    const { id } = this.core.db.insert("services", { owner, offer: "{}", words: "" });
    this.update(id, offer);
    return id;
  }

  /**
   * Replaces the stored offer as a whole. A field missing from the argument is lost, so callers
   * with partial changes must merge them with readOffer first.
   */
  update(id: number, offer: Offer) {
    const { title, description, category, offlineAddress } = offer;
    const labels = labelsOf(({ portal }) => portal.servicesHome.categories, category);
    const words = toSearchText([title, description, ...labels, ...namesIn(offlineAddress)]);
    this.core.db.run(
      "UPDATE services SET offer = ?, words = ? WHERE id = ?",
      JSON.stringify(offer),
      words,
      id,
    );
  }

  /**
   * Accepts any text. Only "active" services are listed and bookable, and "draft" hides one from
   * everybody but its owner; other values leave it open through get.
   */
  setStatus(id: number, status: string) {
    this.core.db.run("UPDATE services SET status = ? WHERE id = ?", status, id);
  }

  tariffsOf(service: number): ServiceTariff[] {
    const rows = this.core.db.all<ServiceTariff & { service: number }>(
      "SELECT * FROM tariffs WHERE service = ? ORDER BY id",
      service,
    );
    // SQLite has no booleans and returns 0 or 1, hence the conversion. The service column isn't
    // part of a tariff and is dropped.
    return rows.map(({ service, ...tariff }) => ({ ...tariff, isDefault: Boolean(tariff.isDefault) }));
  }

  /**
   * Discards a given id, so a copied tariff is stored as a new one. Only maxBonusQmxPercent has a
   * default; the other columns must be supplied.
   */
  addTariff(service: number, { id, ...tariff }: Partial<ServiceTariff>): number {
    return this.core.db.insert("tariffs", { service, ...tariff }).id;
  }

  /** Whether the service has fixed dates for several participants. */
  isSeminar(service: number): boolean {
    // The inserted isSeminar is the SQL condition at the end of the module, not this method. An
    // unknown service gives false.
    return this.core.db.get(`SELECT 1 FROM services WHERE id = ? AND ${isSeminar}`, service) !== undefined;
  }

  /**
   * Weekly entries have an empty specificDate and therefore sort before the dated ones.
   */
  datesOf(service: number): ServiceScheduleEntry[] {
    const rows = this.core.db.all<ServiceScheduleEntry & { service: number }>(
      "SELECT * FROM service_dates WHERE service = ? ORDER BY specificDate, id",
      service,
    );
    return rows.map(({ service, ...entry }) => ({ ...entry, isActive: Boolean(entry.isActive) }));
  }

  /**
   * A specificDate takes precedence: sessionsOnDates looks at dayOfWeek, where 0 is Sunday, only
   * if the date is empty.
   */
  addDate(service: number, entry: Omit<ServiceScheduleEntry, "id">): number {
    return this.core.db.insert("service_dates", { service, ...entry }).id;
  }

  /**
   * Undefined if the provider never set a week for this service.
   */
  weekOf(service: number): ServiceWeeklySchedule | undefined {
    const sql = "SELECT week FROM service_weeks WHERE service = ?";
    const row = this.core.db.get<{ week: string }>(sql, service);
    return row && JSON.parse(row.week);
  }

  /**
   * A service has at most one week, so this overwrites the earlier one entirely.
   */
  setWeek(service: number, week: ServiceWeeklySchedule) {
    const sql = "INSERT OR REPLACE INTO service_weeks (service, week) VALUES (?, ?)";
    this.core.db.run(sql, service, JSON.stringify(week));
  }

  /**
   * Contains the meeting link, unlike the result of describe.
   */
  readOffer(id: number): Offer {
    return JSON.parse(this.find(id).offer);
  }

  /** Includes the meeting link, for the owner and confirmed clients. */
  describeOwn(service: StoredService): SentService {
    const { channelLink }: Offer = JSON.parse(service.offer);
    return { ...this.describe(service), channelLink };
  }

  describe({ id, owner, offer, status, views }: StoredService): SentService {
    const { accounts, db, reviews, settings } = this.core;
    const { karmicName = "", spiritualName = "", avatarUrl = "" } = accounts.get(owner);
    // Takes language out so that it isn't sent, and gives older or shorter offers a definite
    // isSelvara.
    const { language, isSelvara = false, ...shown }: Offer = JSON.parse(offer);
    // Counts bookings in every status, not just the confirmed ones.
    const bookings = db.get<{ count: number }>(
      "SELECT count(*) AS count FROM bookings WHERE service = ?",
      id,
    );
    // The empty channelLink must stay below the spread of shown, which still holds the real link
    // and would otherwise overwrite it.
    return {
      id,
      ownerId: owner,
      owner: { id: owner, karmicName, spiritualName, avatarUrl },
      ...shown,
      channelLink: "",
      isSelvara,
      status,
      rating: reviews.sumUp(subjectOf(id)).rating,
      viewsCount: views,
      bookingsCount: bookings?.count ?? 0,
      tariffs: this.tariffsOf(id),
      schedules: this.datesOf(id),
      timezone: settings.timeZone,
    };
  }
}

/** SQL condition on `services`. */
export const isSeminar = `(
  offer ->> 'scheduleType' IN ('fixed', 'live') OR instr(lower(offer ->> 'formats'), '"event"')
)`;

/** The subject of its reviews and views. */
export const subjectOf = (service: number) => `service:${service}`;

/**
 * Needs both coordinates. Comparing with undefined keeps 0 valid, which is the equator or the
 * prime meridian.
 */
function readPosition(input: Input) {
  const [latitude, longitude] = [input.number("nearLat"), input.number("nearLng")];
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}
