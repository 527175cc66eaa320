/*
 * Keeps trips, their travellers and the daily fee that organisers pay for the listing. A trip goes
 * from draft to open to cancelled in the database, while "completed" is worked out from the end
 * date by `statusOf`. The plan is stored as JSON and written through `update`, which also
 * refreshes the search words. Publishing pays the first fee and starts a chain of planned charges
 * that ends by itself once the trip is no longer open. Methods that take a `StoredYatra` work on
 * the row as it was read, so callers read it again after a change.
 */
import { isStaff, type User } from "core/session/user";
import type { LeadingPushType } from "features/notifications";
import type { OrganizerStats, RoutePoint, Yatra, YatraParticipant, YatraRequest } from "features/travel";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { writeDay } from "../core/days";
import type { Input } from "../core/input";
import type { Passage } from "../core/knowledge";
import { maySee } from "../core/people";
import type { Say } from "../core/pushes";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { labelsOf, matchesSearch, namesIn, reindexSearch, toSearchText } from "../core/words";
import { Zone } from "../core/zone";
import { townOf } from "../outside/placeNames";
import { describePerson } from "./person";

/**
 * In milliseconds, like the clock.
 */
const hour = 3_600_000;
const day = 24 * hour;

/** In QMX, per day on which a trip is listed. */
const dailyFee = 25;

/** What the organiser enters. The route is a JSON list as text, in requests and responses too. */
export type Plan = Omit<YatraRequest, "status"> & {
  /**
   * Both cities are derived from the named points of the route, not entered.
   */
  startCity: string;
  endCity: string;
  /**
   * `readPlan` doesn't return these three. A plan that has them keeps them through updates, and
   * `describe` fills them in for the others.
   */
  accommodation?: string;
  transportation?: string;
  language?: string;
};

interface StoredYatra {
  id: number;
  organizer: number;
  plan: string;
  /** Not stored: an open trip counts as completed after its last day. */
  status: "draft" | "open" | "cancelled";
  /** Whether the last charge failed because the organiser's wallet was too low. */
  isPaused: number;
  /**
   * When the last successful charge was made, in clock time; 0 before the first. The next one is
   * due a day later.
   */
  chargedAt: number;
  /**
   * Successful charges so far. The next payment's deed is numbered from it.
   */
  charges: number;
  room: number;
  views: number;
  /**
   * Approved travellers, counted by `select` on each read. There is no such column, so a row read
   * without `select` lacks it.
   */
  people: number;
}

type SentYatra = Omit<Yatra, "routePoints"> & { routePoints: string };
type Participation = YatraParticipant & { yatra: number };
/**
 * `isHeard` is false if the user has blocked the organiser: then the push must not contain the organiser's own texts.
 */
type Write = (say: Say, language: Language, isHeard: boolean) => string;

/** Pilgrimages: their organisers and travellers, and the daily fee for listing them. */
export class Yatras {
  /**
   * Decides when a day begins and ends, and with it when a trip is over.
   */
  readonly zone: Zone;

  constructor(readonly core: Core) {
    this.zone = new Zone(core.settings.timeZone);
    // `startDate` and `endDate` are generated from the plan, so queries can filter and sort by
    // them without a second copy to maintain. `organizer` has no foreign key, because some trips
    // must outlast their organiser's account. The unique pair allows one request per user and
    // trip, whatever became of it.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS yatras (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        organizer INTEGER NOT NULL,
        plan TEXT NOT NULL,
        words TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'draft',
        isPaused INTEGER NOT NULL DEFAULT 0,
        chargedAt INTEGER NOT NULL DEFAULT 0,
        charges INTEGER NOT NULL DEFAULT 0,
        room INTEGER NOT NULL DEFAULT 0,
        views INTEGER NOT NULL DEFAULT 0,
        startDate TEXT AS (plan ->> 'startDate') STORED,
        endDate TEXT AS (plan ->> 'endDate') STORED
      );
      CREATE INDEX IF NOT EXISTS yatras_of_organizer ON yatras (organizer);
      CREATE TABLE IF NOT EXISTS yatra_people (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        yatra INTEGER NOT NULL REFERENCES yatras ON DELETE CASCADE,
        userId INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        message TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'pending',
        UNIQUE (yatra, userId)
      );
    `);
    // Brings an existing table to the definition above, which `CREATE TABLE IF NOT EXISTS`
    // wouldn't do.
    core.db.changeColumn("yatras", "organizer INTEGER NOT NULL");
    reindexSearch(core.db, "yatras", () => {
      for (const { id, plan } of core.db.all<StoredYatra>("SELECT id, plan FROM yatras"))
        this.update(id, JSON.parse(plan));
    });
    // An open trip gives the people in its room a reason to talk. The trip is read at the time of
    // the question, so the reason ends with the last day or a cancellation.
    core.rooms.errands.push((room) => {
      const yatra = core.db.get<StoredYatra>(`${select} WHERE yatras.id = ?`, core.rooms.get(room).yatraId);
      return yatra !== undefined && this.statusOf(yatra) === "open";
    });
  }

  today(): string {
    return this.zone.day(this.core.clock.now());
  }

  /** Soonest first. */
  list(user: User, input: Input, tradition: string) {
    // A trip is listed up to and including its last day. `isPaused` isn't among the conditions: a
    // paused trip stays on the list and merely takes no requests.
    const { items, counts } = this.core.db.page<StoredYatra>(
      input.page(),
      `${select} JOIN users ON users.id = organizer
       WHERE yatras.status = 'open' AND endDate >= ?1
         AND ${matchesSearch("words || char(10) || users.search", "?2")} AND (?3 = '' OR madh = ?3)
         AND ${maySee("?4", "organizer")}
       ORDER BY startDate, yatras.id`,
      this.today(),
      input.words("search"),
      tradition,
      user.ID,
    );
    return { yatras: items.map((yatra) => this.describe(yatra, user.ID)), ...counts };
  }

  /** Upcoming trips that begin, end or stop at one of these places. */
  leadingTo(towns: string[], reader: User): Pick<Yatra, "id" | "title" | "startCity" | "startDate">[] {
    // Stricter than the list: a trip that begins today is left out.
    const open = this.core.db.all<{ id: number; plan: string }>(
      `SELECT id, plan FROM yatras WHERE status = 'open' AND startDate > ?1 AND ${maySee("?2", "organizer")}
       ORDER BY startDate, id`,
      this.today(),
      reader.ID,
    );
    // Returning an object or an empty array lets `flatMap` filter and convert in one pass.
    return open.flatMap(({ id, plan }) => {
      const { title, theme = "", startCity, startDate, routePoints }: Plan = JSON.parse(plan);
      const stops: RoutePoint[] = JSON.parse(routePoints);
      // A theme may itself name a place, so it is compared like the stops, with its underscores
      // turned into spaces.
      const about = [theme.replaceAll("_", " "), ...stops.map(({ name }) => name)];
      return about.some((name) => towns.includes(townOf(name))) ? { id, title, startCity, startDate } : [];
    });
  }

  /**
   * Trips that the user organises or takes part in, and recent past ones. Cancelled trips stay until their last day,
   * because the user may have missed the push.
   */
  listOwn(user: number) {
    const lately = this.zone.day(this.core.clock.now() - 60 * day);
    // The placeholders are numbered because `condition` uses ?2 as well. An ended trip stays for
    // 60 days, a cancelled one until today passes its end: of two trips that ended last week, the
    // completed one is still shown and the cancelled one isn't.
    const find = (condition: string) =>
      this.core.db
        .all<StoredYatra>(
          `${select} WHERE endDate >= iif(status = 'cancelled', ?3, ?1) AND ${condition} ORDER BY startDate LIMIT 50`,
          lately,
          user,
          this.today(),
        )
        .map((yatra) => this.describe(yatra, user));
    const joined = "SELECT yatra FROM yatra_people WHERE userId = ?2 AND status = 'approved'";
    return { organized: find("organizer = ?2"), participating: find(`id IN (${joined})`) };
  }

  /** Open trips, for the assistant. */
  listPassages(reader: User): Passage[] {
    const open = this.core.db.all<StoredYatra>(
      `${select} WHERE status = 'open' AND endDate >= ?1 AND ${maySee("?2", "organizer")} ORDER BY startDate`,
      this.today(),
      reader.ID,
    );
    return open.map(({ id, plan }) => {
      const { title, description, startCity, endCity, startDate, endDate }: Plan = JSON.parse(plan);
      const text = `${description}\n\n${startCity} → ${endCity}, ${startDate} — ${endDate}`;
      return { id: `yatra-${id}`, title, text, kind: "yatra", url: `/yatra/${id}` };
    });
  }

  /** Drafts are visible to the organiser and the team only. After a block, only approved travellers still see the trip. */
  get(id: number, user: User): StoredYatra {
    const yatra = this.core.db.get<StoredYatra>(`${select} WHERE yatras.id = ?`, id);
    // Undefined if there is no such trip, which leads to the same 404 below as a draft that the
    // user may not see.
    const isOut = yatra && (yatra.status !== "draft" || mayLead(yatra, user));
    const isSeen = isOut && this.core.people.maySee(user.ID, yatra.organizer);
    // The participation is looked up only if the organiser is hidden from the user. A traveller
    // who was approved before a block still gets the trip; one whose request is pending or
    // rejected doesn't.
    if (!isOut || !(isSeen || this.participationOf(id, user.ID)?.status === "approved"))
      throw new Refusal(404, "This trip is no longer available");
    return yatra;
  }

  /** Throws unless the user is the organiser or in the community's team. */
  getOwn(id: number, user: User): StoredYatra {
    // `get` comes first, so a trip that the user can't see gives 404 and only a visible one gives
    // 403.
    const yatra = this.get(id, user);
    if (!mayLead(yatra, user)) throw new Refusal(403, "Only the organizer of this trip can do this");
    return yatra;
  }

  /** Also counts the view, once per user and day. If an organiser has topped up their wallet, reopens the trip. */
  show(id: number, user: User): SentYatra {
    const yatra = this.get(id, user);
    // Spares the organiser the wait for the hourly retry. If the wallet is still too low,
    // `#charge` just leaves the trip paused and the page is shown anyway.
    if (yatra.isPaused && mayLead(yatra, user) && this.statusOf(yatra) === "open")
      this.#charge(yatra, this.core.clock.now());
    if (yatra.organizer !== user.ID && this.core.reviews.see(subjectOf(id), user))
      this.core.db.run("UPDATE yatras SET views = views + 1 WHERE id = ?", id);
    // Read again, because the charge and the view may have changed the row.
    return this.describe(this.get(id, user), user.ID);
  }

  /** Every trip has its own room from the beginning. */
  add(organizer: User, plan: Plan): StoredYatra {
    const { db, rooms } = this.core;
    // Trip and room need each other's id. The trip is inserted with placeholders, the room is
    // created for it, and its id is written back. The transaction keeps a failure in between from
    // leaving half of this behind.
    return db.transact(() => {
      const { id } = db.insert("yatras", { organizer: organizer.ID, plan: "{}", words: "" });
      const room = rooms.create({ name: plan.title, owner: organizer.ID, yatraId: id });
      db.run("UPDATE yatras SET room = ? WHERE id = ?", room.ID, id);
      this.update(id, plan);
      return this.get(id, organizer);
    });
  }

  /**
   * Replaces the whole plan, so callers merge first. Status, charges and views are untouched,
   * while the generated date columns follow the new plan.
   */
  update(id: number, plan: Plan) {
    const { title, description, theme, startCity, endCity, routePoints } = plan;
    const stops: RoutePoint[] = JSON.parse(routePoints);
    const words = toSearchText([
      title,
      description,
      ...labelsOf(({ travel }) => travel.themes, theme),
      ...[startCity, endCity, ...stops.map(({ name }) => name)].flatMap(namesIn),
      ...stops.map(({ description }) => description),
    ]);
    this.core.db.run("UPDATE yatras SET plan = ?, words = ? WHERE id = ?", JSON.stringify(plan), words, id);
  }

  /**
   * The last day still counts as open: a trip that ends on the 12th is completed from the 13th on.
   * Drafts and cancelled trips keep their status whatever the date.
   */
  statusOf({ status, plan }: StoredYatra): string {
    const { endDate }: Plan = JSON.parse(plan);
    return status === "open" && endDate < this.today() ? "completed" : status;
  }

  /** Rejects dates in the past, which would also count as experience for the organiser. */
  checkDays({ endDate }: Plan) {
    if (endDate < this.today())
      throw new Refusal(409, "The days of this trip have passed. Please choose new ones.");
  }

  /** Charges the first day at once; if that fails, the trip isn't listed. */
  publish(yatra: StoredYatra) {
    const { clock, db } = this.core;
    if (yatra.status !== "draft") throw new Refusal(409, "This trip has already been published.");
    this.checkDays(JSON.parse(yatra.plan));
    // If the wallet is too low, the refusal from `#pay` leaves the transaction and takes the new
    // status back. `#charge` would be wrong here, as it catches that refusal and the trip would
    // stay open unpaid.
    db.transact(() => {
      db.run("UPDATE yatras SET status = 'open' WHERE id = ?", yatra.id);
      this.#pay(yatra, clock.now());
    });
    // Comes last, because `planCharge` reads the `chargedAt` that the payment has just set, which
    // puts the next charge a day from now.
    this.planCharge(yatra.id);
  }

  /**
   * The planned charge isn't removed. When its time comes, it finds the trip no longer open and
   * plans no other.
   */
  stop(yatra: StoredYatra) {
    if (this.statusOf(yatra) !== "open") throw new Refusal(409, "This trip can't be stopped any more");
    this.core.db.run("UPDATE yatras SET status = 'cancelled', isPaused = 0 WHERE id = ?", yatra.id);
    this.#notifyAll(yatra, "yatra_cancelled", (say) => say("The trip has been cancelled"));
  }

  /** Notifies everyone who has joined or asked to: they may have tickets, or no time on the new days. */
  tellOfMove(yatra: StoredYatra, before: Plan) {
    const { startDate, endDate, startCity }: Plan = JSON.parse(yatra.plan);
    // Changes to the title, the description or later stops aren't worth a push.
    if (startDate === before.startDate && endDate === before.endDate && startCity === before.startCity)
      return;
    this.#notifyAll(yatra, "yatra_moved", (say, language, isHeard) => {
      const days = `${writeDay(startDate, language)} — ${writeDay(endDate, language)}`;
      // The start city is the organiser's own text, so those who have blocked the organiser get
      // the days only.
      const when = isHeard && startCity ? `${days}, ${startCity}` : days;
      return say("The trip has moved: {when}", { when });
    });
  }

  #notifyAll(yatra: StoredYatra, type: LeadingPushType, write: Write) {
    for (const { userId } of this.#travellersOf(yatra.id)) this.#notify(userId, type, yatra, write);
  }

  /** Approved travellers, and those whose request is still pending. */
  #travellersOf(yatra: number): Participation[] {
    return this.core.db.all("SELECT * FROM yatra_people WHERE yatra = ? AND status <> 'rejected'", yatra);
  }

  /** Deletes pending requests between the two users, after a block. */
  forgetRequests(one: number, other: number) {
    // The pair of asker and organiser is compared in both orders, so it doesn't matter who blocked
    // whom. For users 3 and 5 this deletes 3's request for a trip of 5 and the reverse. Approved
    // and rejected ones stay.
    this.core.db.run(
      `DELETE FROM yatra_people WHERE status = 'pending'
       AND (userId, (SELECT organizer FROM yatras WHERE id = yatra)) IN (VALUES (?1, ?2), (?2, ?1))`,
      one,
      other,
    );
  }

  /**
   * Cancels the organiser's trips before the account is deleted. Trips with travellers or pending requests stay readable,
   * with place and dates only, as the notice of the cancellation leads there.
   */
  closeAllOf(organizer: number) {
    const { db } = this.core;
    for (const yatra of db.all<StoredYatra>(`${select} WHERE organizer = ?`, organizer)) {
      // Before the deletion below, so that the travellers are still there to be notified. `yatra`
      // keeps its old status after this, but its plan is still current.
      if (this.statusOf(yatra) === "open") this.stop(yatra);
      const plan: Plan = JSON.parse(yatra.plan);
      // Drafts have no travellers and go this way too, as do trips that ended earlier. A rejected
      // request doesn't keep a trip.
      if (this.#travellersOf(yatra.id).length === 0 || plan.endDate < this.today())
        db.run("DELETE FROM yatras WHERE id = ?", yatra.id);
      else this.update(yatra.id, { ...plan, description: "", requirements: "", coverImageUrl: undefined });
    }
  }

  /** Days on which the server was down aren't charged. */
  planAllCharges() {
    const open = this.core.db.all<{ id: number }>("SELECT id FROM yatras WHERE status = 'open'");
    for (const { id } of open) this.planCharge(id);
  }

  /** Charges once a day. If the wallet is too low, retries every hour. */
  planCharge(id: number) {
    const { clock, db } = this.core;
    // Read anew each time, because a day or an hour passes between planning a charge and making
    // it.
    const find = () => db.get<StoredYatra>(`${select} WHERE yatras.id = ?`, id);
    const act = (at: number) => {
      const yatra = find();
      // Returning without calling `next` ends the chain for a trip that was deleted, cancelled or
      // completed.
      if (!yatra || this.statusOf(yatra) !== "open") return;
      // The day may have been paid in the meantime by `show`. If a retry is planned for 15:00 and
      // the organiser's visit pays at 14:20, the retry charges nothing and moves to 14:20 on the
      // next day.
      const due = yatra.chargedAt + day;
      next(at < due ? due : at + (this.#charge(yatra, at) ? day : hour));
    };
    // `next` and `act` call each other through the clock, so one charge at a time is planned per
    // chain.
    const next = (at: number) => clock.plan(at, () => act(at));
    // An overdue charge is made now, and once: after three days of standstill the organiser pays
    // one fee, and the following one is due a day later.
    next(Math.max((find()?.chargedAt ?? 0) + day, clock.now()));
  }

  #charge(yatra: StoredYatra, at: number): boolean {
    try {
      this.#pay(yatra, at);
      return true;
    } catch (error) {
      // Status 402 means that the wallet is too low, which is expected and handled here. Any other
      // error goes on to the caller.
      if (!(error instanceof Refusal && error.status === 402)) throw error;
      this.core.db.run("UPDATE yatras SET isPaused = 1 WHERE id = ?", yatra.id);
      return false;
    }
  }

  #pay({ id, organizer, charges, plan }: StoredYatra, at: number) {
    const { db, wallet } = this.core;
    // The deed is numbered, so the first payment for trip 7 is `yatra:7:1` and the second
    // `yatra:7:2`. A failed attempt doesn't raise `charges`, so its retry uses the same number. If
    // `spend` throws, the update below isn't reached.
    wallet.spend(organizer, {
      deed: `yatra:${id}:${charges + 1}`,
      amount: dailyFee,
      description: "A day on the list of trips: {about}",
      about: JSON.parse(plan).title,
      at,
    });
    const sql = "UPDATE yatras SET isPaused = 0, charges = charges + 1, chargedAt = ? WHERE id = ?";
    // Also ends a pause, and sets the time from which the next charge is counted.
    db.run(sql, at, id);
  }

  join(yatra: StoredYatra, user: User, message: string) {
    const { db } = this.core;
    if (yatra.organizer === user.ID) throw new Refusal(409, "You lead this trip yourself");
    // A rejected request counts as well, so nobody can ask twice.
    if (this.participationOf(yatra.id, user.ID))
      throw new Refusal(409, "You have already asked to join this trip");
    const { startDate }: Plan = JSON.parse(yatra.plan);
    // On the first day itself requests are still accepted, from the day after they aren't.
    if (this.statusOf(yatra) !== "open" || startDate < this.today())
      throw new Refusal(409, "This trip takes no more requests");
    // Pending requests take no place, so more people can ask than there are seats.
    this.#checkPlaces(yatra);
    db.insert("yatra_people", { yatra: yatra.id, userId: user.ID, message });
    this.#notify(yatra.organizer, "yatra_join_requested", yatra, (say) =>
      say("{name} would like to come along", { name: nameOf(user) }),
    );
  }

  #checkPlaces({ isPaused, people, plan }: StoredYatra) {
    const { maxParticipants }: Plan = JSON.parse(plan);
    if (isPaused) throw new Refusal(409, "The trip is temporarily unavailable for new requests.");
    // A maximum of 0 means no limit.
    if (maxParticipants > 0 && people >= maxParticipants)
      throw new Refusal(409, "All places of this trip are taken");
  }

  /**
   * At most one row, thanks to the unique pair in the table.
   */
  participationOf(yatra: number, user: number): Participation | undefined {
    return this.core.db.get("SELECT * FROM yatra_people WHERE yatra = ? AND userId = ?", yatra, user);
  }

  waitingFor(yatra: number): Participation[] {
    return this.core.db.all(
      "SELECT * FROM yatra_people WHERE yatra = ? AND status = 'pending' ORDER BY id",
      yatra,
    );
  }

  /** A decision is final, because an approved traveller is already in the room. */
  decide(yatra: StoredYatra, participant: number, decision: "approved" | "rejected") {
    const { db, rooms } = this.core;
    // Searched among the pending requests of this trip only, so an answered request or one for
    // another trip is refused alike.
    const asking = this.waitingFor(yatra.id).find(({ id }) => id === participant);
    if (!asking) throw new Refusal(409, "This request has been answered already");
    if (decision === "approved" && this.statusOf(yatra) !== "open")
      throw new Refusal(409, "This trip takes no more requests");
    // Approval brings the two together in a room, so it requires that the organiser may reach the
    // traveller. A rejection doesn't.
    if (decision === "approved") this.core.people.checkReach(yatra.organizer, asking.userId);
    // With `people` set to 0, a full trip doesn't stand in the way of a rejection. A pause holds
    // up both decisions.
    this.#checkPlaces(decision === "approved" ? yatra : { ...yatra, people: 0 });
    // Status and room change together, so nobody is approved without access to the room.
    db.transact(() => {
      db.run("UPDATE yatra_people SET status = ? WHERE id = ?", decision, participant);
      if (decision === "approved") rooms.admit(yatra.room, asking.userId);
    });
    const text = decision === "approved" ? "You are coming along!" : "Your request was not accepted";
    this.#notify(asking.userId, `yatra_join_${decision}`, yatra, (say) => say(text));
  }

  /** Sends a push and refreshes the open screen. */
  #notify(user: number, type: LeadingPushType, { id, organizer, plan }: StoredYatra, write: Write) {
    const { live, people, pushes } = this.core;
    const { title }: Plan = JSON.parse(plan);
    // Evaluated for each recipient, since it depends on the block between this user and the
    // organiser.
    const isHeard = people.maySee(user, organizer);
    pushes.send(user, (say, language) => ({
      notification: { title: isHeard ? title : say("Your trip"), body: write(say, language, isHeard) },
      data: { type, yatraId: String(id) },
    }));
    live.tellChange(user, "yatras");
  }

  /** Throws unless the user was an approved traveller of a trip that is over. */
  checkReviewer(yatra: StoredYatra, user: User) {
    this.core.people.checkReach(user.ID, yatra.organizer);
    const wasThere = this.participationOf(yatra.id, user.ID)?.status === "approved";
    // A cancelled trip never becomes completed, so it can't be reviewed.
    if (this.statusOf(yatra) !== "completed" || !wasThere)
      throw new Refusal(403, "Those who came along can write a review, once the trip is over");
  }

  /** The organiser's experience and ratings, from completed trips. */
  statsOf(organizer: number): OrganizerStats {
    const { db } = this.core;
    // The same rule as in `statusOf`, in SQL: stored as open, with the last day behind it. The two
    // have to change together.
    const over = "SELECT id FROM yatras WHERE organizer = ?1 AND status = 'open' AND endDate < ?2";
    // The `'yatra:' || id` must match `subjectOf`, or the reviews aren't found. The average has
    // one decimal, so 4, 5 and 5 give 4.7, and it is 0 without reviews. A JSON `true` comes out of
    // `->>` as 1, which is how recommendations are counted.
    const stats = db.get<OrganizerStats>(
      `WITH over AS (${over}),
         opinions AS (SELECT details FROM reviews WHERE subject IN (SELECT 'yatra:' || id FROM over))
       SELECT (SELECT count(*) FROM over) AS organizedCount,
         (SELECT count(*) FROM yatra_people WHERE status = 'approved' AND yatra IN over) AS totalParticipants,
         (SELECT coalesce(round(avg(details ->> 'organizerRating'), 1), 0) FROM opinions) AS averageRating,
         (SELECT count(*) FROM opinions WHERE details ->> 'recommendation') AS recommendations`,
      organizer,
      this.today(),
    );
    // The outer SELECT has no FROM and so yields exactly one row, even for somebody without trips.
    return stats as OrganizerStats;
  }

  describe(yatra: StoredYatra, viewer: number): SentYatra {
    const plan: Plan = JSON.parse(yatra.plan);
    const status = this.statusOf(yatra);
    // The flag may remain set when a paused trip runs out, and must not show for a trip that is
    // over.
    const isPaused = status === "open" && yatra.isPaused === 1;
    // The defaults come before the plan, which overrides them. Id, status, organiser and billing
    // come after it, so nothing in the stored plan can replace them.
    return {
      accommodation: "",
      transportation: "",
      language: "",
      theme: "other",
      coverImageUrl: "",
      ...plan,
      id: yatra.id,
      participantCount: yatra.people,
      viewsCount: yatra.views,
      status,
      organizerId: yatra.organizer,
      organizer: describePerson(this.core, viewer, yatra.organizer),
      chatRoomId: yatra.room,
      billingState: isPaused ? "paused_insufficient" : status === "open" ? "active" : "stopped",
      billingPaused: isPaused,
      billingPauseReason: isPaused ? "insufficient_qmx" : "none",
      dailyFeeQmx: dailyFee,
    };
  }
}

/**
 * Ends after FROM so that callers can append a JOIN or WHERE. Rows passed to `describe` or
 * `#checkPlaces` need the `people` count from here.
 */
const select = `
  SELECT yatras.*,
    (SELECT count(*) FROM yatra_people WHERE yatra = yatras.id AND yatra_people.status = 'approved') AS people
  FROM yatras`;

/**
 * The community's team can manage a trip like its organiser, but the fees are still taken from the
 * organiser's wallet.
 */
const mayLead = ({ organizer }: StoredYatra, user: User): boolean => organizer === user.ID || isStaff(user);

/**
 * The key for reviews and counted views. `statsOf` builds the same text in SQL.
 */
export const subjectOf = (yatra: number): string => `yatra:${yatra}`;
