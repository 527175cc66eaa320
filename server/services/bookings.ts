/*
 * Keeps booked sessions in one SQLite table and moves them from pending to confirmed and on to
 * completed, no_show or cancelled. A booking starts in book, which checks the time and hands over
 * to reserve, where room, row and deal are created together. Money is left to core.deals, which
 * knows a booking by its deed string and calls back through the handlers registered in the
 * constructor. Price and title are read from the JSON in terms, while address and link come from
 * the current offer as long as the session is open. Changes of status go through #setStatus, which
 * also informs both sides.
 */
import type { User } from "core/session/user";
import type { Booking, BookingRequest, BookingStatus, BookingsPage, ServiceTariff } from "features/services";
import type { Core } from "../core/core";
import { addDays } from "../core/days";
import type { Deal, End } from "../core/deals";
import type { Input } from "../core/input";
import { leadTo } from "../core/pushes";
import { Refusal } from "../core/refusal";
import type { Zone } from "../core/zone";
import { findHours, findTaken, sessionsOfWeek, sessionsOnDates } from "./hours";
import type { Offer, Offers } from "./offers";

/** The agreed conditions, stored so that later changes of the service don't affect the booking. */
interface Terms {
  service: Booking["service"];
  tariff: Booking["tariff"];
  /** A street address or a web link. */
  place?: string;
  clientNote: string;
  price: number;
  /**
   * Part of the price, not added to it: the provider receives price minus fee.
   */
  fee: number;
}

/**
 * A row as the database returns it. The three references are null once the service or account is
 * gone, so code that needs them has to handle that.
 */
interface StoredBooking {
  id: number;
  service: number | null;
  provider: number | null;
  client: number | null;
  status: BookingStatus;
  /**
   * Start and end are timestamps in milliseconds, which the zone converts to and from local time.
   */
  startsAt: number;
  endsAt: number;
  /**
   * JSON of Terms. Optional fields that were undefined are absent after parsing, hence the
   * defaults for place below.
   */
  terms: string;
  room: number;
}

const minute = 60_000;
/** How long after a session the provider can report how it went. */
const timeToClose = 3 * 24 * 60 * minute;

/** Booked sessions. The price is held when booking, and paid to the provider after the session. */
export class Bookings {
  constructor(
    readonly core: Core,
    readonly offers: Offers,
    readonly zone: Zone,
  ) {
    // AUTOINCREMENT keeps SQLite from giving a deleted booking's id to a new one, so a deed such
    // as "booking:7" can't come to mean another booking. New rows rely on the default status,
    // because reserve doesn't set one.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS bookings (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        service INTEGER REFERENCES services ON DELETE SET NULL,
        provider INTEGER REFERENCES users ON DELETE SET NULL,
        client INTEGER REFERENCES users ON DELETE SET NULL,
        status TEXT NOT NULL DEFAULT 'pending',
        startsAt INTEGER NOT NULL,
        endsAt INTEGER NOT NULL,
        terms TEXT NOT NULL,
        room INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS bookings_of_provider ON bookings (provider, startsAt);
      CREATE INDEX IF NOT EXISTS bookings_of_client ON bookings (client, startsAt);
      CREATE INDEX IF NOT EXISTS bookings_of_service ON bookings (service);
      CREATE INDEX IF NOT EXISTS bookings_of_room ON bookings (room);
    `);

    // The room asks for its link through this hook. In a seminar room many bookings share the
    // room, so the user must be client or provider of a confirmed one; otherwise the answer is an
    // empty string.
    core.rooms.findLink = (room, user) => {
      const sql =
        "SELECT * FROM bookings WHERE room = ? AND ? IN (client, provider) AND status = 'confirmed'";
      const booking = core.db.get<StoredBooking>(sql, room, user);
      return booking ? this.#findLink(booking) : "";
    };

    core.rooms.errands.push((room) => {
      const sql =
        "SELECT 1 FROM bookings WHERE room = ? AND status IN ('pending', 'confirmed') AND endsAt > ?";
      // An open booking counts until three days after its end: one that ended two days ago still
      // does, one that ended four days ago doesn't.
      return core.db.get(sql, room, core.clock.now() - timeToClose) !== undefined;
    });

    // The note lies inside the JSON of the terms column, so column and key are named separately.
    // Renaming clientNote in Terms requires the same change here.
    core.accounts.eraseWith("client", "bookings", "terms", ["clientNote"]);

    // The deal names the booking by id only, so each handler loads the row afresh and sees its
    // current status.
    core.deals.register("booking", {
      reminder: "tomorrow",
      isDelivered: (id, leaver) => this.#isDelivered(this.find(id), leaver),
      end: (id, end) => this.#end(this.find(id), end),
      lead: {
        payer: () => ({ type: "booking", ...leadTo("MyBookings") }),
        earner: () => ({ type: "booking", ...leadTo("IncomingBookings") }),
      },
    });
    // Opens deals for open bookings that have none. The prefix in the query must match deedOf, or
    // bookings would get a second deal at each start. Rows without client or provider are left out
    // because #describeDeal needs both.
    const older = core.db.all<StoredBooking>(
      `SELECT * FROM bookings WHERE status IN ('pending', 'confirmed') AND client NOT NULL AND provider NOT NULL
       AND 'booking:' || id NOT IN (SELECT deed FROM deals)`,
    );
    for (const booking of older) core.deals.open(this.#describeDeal(booking));
  }

  /**
   * If an account is deleted during a session, it counts as held for the client who leaves, but not for the provider
   * who does.
   */
  #isDelivered({ status, client, startsAt, endsAt }: StoredBooking, leaver?: number): boolean {
    // Without a leaver the end counts, since client is a number or null and never equals
    // undefined. For a session from 10:00 to 11:00, at 10:30 it is delivered if the client leaves,
    // but not if the provider does.
    const at = client === leaver ? startsAt : endsAt;
    return status === "confirmed" && at <= this.core.clock.now();
  }

  /**
   * Client and provider must not be null here: the casts only silence the type checker. The
   * amounts come from the agreed terms, so a later change of the tariff doesn't alter the deal.
   */
  #describeDeal(booking: StoredBooking): Deal {
    const { service, price, fee }: Terms = JSON.parse(booking.terms);
    return {
      deed: deedOf(booking.id),
      payer: booking.client as number,
      earner: booking.provider as number,
      amount: price,
      fee,
      description: "Booking: {about}",
      about: service.title,
      latest: this.#findLatestDay(booking),
    };
  }

  /** A request expires when its session would begin. */
  #findLatestDay({ status, startsAt, endsAt, terms }: StoredBooking): number | undefined {
    if (status === "pending") return startsAt;
    const { price }: Terms = JSON.parse(terms);
    // Counting from now if the session is already over gives an old booking, whose deal is opened
    // at startup, three full days as well. A free booking has no deadline.
    return price > 0 ? Math.max(endsAt, this.core.clock.now()) + timeToClose : undefined;
  }

  /** Safe against concurrent requests: the first one gets the time, the other fails and isn't charged. */
  book(client: User, serviceId: number, request: BookingRequest): StoredBooking {
    const { db } = this.core;
    const service = this.offers.get(serviceId, client);
    // Searching only this service's tariffs means that the id of another service's tariff is not
    // found and ends in the 404 below.
    const tariff = this.offers.tariffsOf(serviceId).find(({ id }) => id === request.tariffId);
    if (service.owner === client.ID) throw new Refusal(400, "You can't book your own service");
    if (!tariff || service.status !== "active") throw new Refusal(404, "This service is no longer available");

    const startsAt = this.zone.read(request.scheduledAt);
    // The checks and the insertion share one transaction, since a time found free could otherwise
    // be taken before the row is written. reserve opens a transaction of its own inside it, so
    // transact has to allow nesting.
    return db.transact(() => {
      // Comes before the check of the hours, so that repeating a request gives this message and
      // not that the hour is taken. In a seminar with free seats it is also what stops a second
      // booking by the same client.
      if (this.#hasBooked(client.ID, serviceId, startsAt))
        throw new Refusal(409, "You have booked this hour already");
      if (!this.#isOffered(service, startsAt, tariff.durationMinutes))
        throw new Refusal(409, "This hour is taken. Please choose another one.");
      return this.reserve(client.ID, serviceId, tariff, startsAt, request.clientNote);
    });
  }

  /** Doesn't check whether the time is offered and free: the caller must. */
  reserve(
    client: number,
    serviceId: number,
    tariff: ServiceTariff,
    startsAt: number,
    clientNote = "",
  ): StoredBooking {
    const { db, deals, rooms, settings, wallet } = this.core;
    const service = this.offers.find(serviceId);
    // The rest, offer, still holds offlineAddress and channelLink, from which the place is chosen
    // below.
    const { title, coverImageUrl, channel, owner, isSelvara, ...offer } = this.offers.describeOwn(service);
    // The fee is rounded to hundredths: at a price of 45 and 12.5 percent, 562.5 becomes 563 and
    // the fee 5.63.
    const terms: Terms = {
      service: { title, coverImageUrl, channel, owner: { karmicName: owner.karmicName } },
      tariff: { name: tariff.name },
      place: channel === "offline" ? offer.offlineAddress : offer.channelLink,
      clientNote,
      price: tariff.price,
      fee: Math.round(tariff.price * settings.serviceFeePercent) / 100,
    };
    return db.transact(() => {
      // The first booking of a seminar date creates the room with the provider in it, and later
      // ones find it. The lookup must run before the insertion, or it would find the new row
      // itself.
      const room =
        this.#findSeminarRoom(serviceId, startsAt) ??
        rooms.create({ name: title, imageUrl: coverImageUrl, members: [service.owner] }).ID;
      rooms.admit(room, client);
      const { id } = db.insert("bookings", {
        service: serviceId,
        provider: service.owner,
        client,
        startsAt,
        endsAt: startsAt + tariff.durationMinutes * minute,
        terms: JSON.stringify(terms),
        room,
      });
      // Bonus can cover part of the price only for services marked isSelvara, rounded down to a
      // whole number. At a price of 60 and 50 percent the limit is 30; a client with a bonus
      // balance of 12 uses 12.
      const max = isSelvara ? Math.floor((tariff.price * tariff.maxBonusQmxPercent) / 100) : 0;
      const bonus = Math.min(wallet.balance(client).bonusBalance, max);
      // Read back rather than built from the inserted values, because #describeDeal needs the
      // status that the database filled in. As it is pending, the deal's deadline is the start of
      // the session.
      const booking = this.find(id);
      deals.open({ ...this.#describeDeal(booking), bonus });
      this.#showChange(booking);
      return booking;
    });
  }

  /** All participants of a seminar share a room; any other session has its own. */
  #findSeminarRoom(service: number, startsAt: number): number | undefined {
    if (!this.offers.isSeminar(service)) return undefined;
    // Cancelled bookings don't count: if everybody has cancelled, the next client gets a new room.
    // Open bookings of one date have the same room, so whichever row comes first will do.
    const sql =
      "SELECT room FROM bookings WHERE service = ? AND startsAt = ? AND status IN ('pending', 'confirmed')";
    return this.core.db.get<{ room: number }>(sql, service, startsAt)?.room;
  }

  /**
   * A cancelled booking doesn't stop the client from booking the same time again.
   */
  #hasBooked(client: number, service: number, startsAt: number): boolean {
    const sql =
      "SELECT 1 FROM bookings WHERE client = ? AND service = ? AND startsAt = ? AND status IN ('pending', 'confirmed')";
    return this.core.db.get(sql, client, service, startsAt) !== undefined;
  }

  /**
   * The time must be exactly the start of a slot, so 10:10 is refused when slots begin at 10:00
   * and 11:00. The tariff must also fit: 90 minutes don't go into a slot with 60 free minutes.
   */
  #isOffered({ id, owner }: { id: number; owner: number }, startsAt: number, minutes: number): boolean {
    const day = this.zone.day(startsAt);
    const hours = this.hoursOf(id, owner, [day, day]).flatMap(({ slots }) => slots);
    const hour = hours.find(({ startTime }) => this.zone.read(startTime) === startsAt);
    return hour !== undefined && hour.spotsAvailable > 0 && minutes <= hour.freeMinutes;
  }

  hoursOf(service: number, provider: number, days: [string, string]) {
    const sessions = this.#sessionsOf(service);
    if (!sessions) return [];
    // Looked up by provider and not by service, because one person can offer several services but
    // has only one calendar.
    const taken = findTaken(this.core, provider);
    return findHours(service, sessions, taken, this.zone, this.core.clock.now(), days);
  }

  /**
   * Undefined only for a service that is neither a seminar nor has a week; hoursOf then offers
   * nothing.
   */
  #sessionsOf(service: number) {
    const week = this.offers.weekOf(service);
    if (!this.offers.isSeminar(service)) return week && sessionsOfWeek(week);
    const tariffs = this.offers.tariffsOf(service);
    // Seminar dates carry no length of their own. It comes from the default tariff, else the first
    // one, and is 60 minutes if there is no tariff or it names no duration.
    const { durationMinutes = 60 } = tariffs.find(({ isDefault }) => isDefault) ?? tariffs[0] ?? {};
    return sessionsOnDates(this.offers.datesOf(service), durationMinutes);
  }

  find(id: number): StoredBooking {
    const booking = this.core.db.get<StoredBooking>("SELECT * FROM bookings WHERE id = ?", id);
    if (!booking) throw new Refusal(404, "This booking is not there");
    return booking;
  }

  /** Throws unless the user has one of the roles in this booking. */
  check(id: number, user: number, who: ("client" | "provider")[]): StoredBooking {
    const booking = this.find(id);
    // The same answer as for an unknown id, so a stranger can't tell whether the booking exists.
    if (!who.some((role) => booking[role] === user)) throw new Refusal(404, "This booking is not there");
    return booking;
  }

  /** Only before the session begins, because afterwards the client could no longer cancel. */
  confirm(booking: StoredBooking, at = this.core.clock.now()) {
    this.#demand(booking.status === "pending" && booking.startsAt > at);
    const { db, deals } = this.core;
    const status = "confirmed";
    db.transact(() => {
      this.#setStatus(booking.id, status);
      // The deadline moves from the start of the session to three days after its end. The booking
      // passed in still says pending, so the new status is put over it; otherwise the old deadline
      // would be set again.
      deals.setLatest(deedOf(booking.id), this.#findLatestDay({ ...booking, status }));
    });
  }

  /** Clients can cancel until the session begins, providers until they are paid. */
  cancel({ id, status, provider, startsAt }: StoredBooking, user: number) {
    const isOpen = status === "pending" || status === "confirmed";
    this.#demand(isOpen && (provider === user || startsAt > this.core.clock.now()));
    // No status is written here: that happens in #end, the handler the deals were given.
    this.core.deals.end(deedOf(id), "called off", { by: user });
  }

  /** Clients who don't show up pay too. */
  finish({ id, status, endsAt, provider }: StoredBooking, result: "completed" | "no_show", at?: number) {
    const { clock, db, deals } = this.core;
    this.#demand(status === "confirmed" && endsAt <= clock.now());
    db.transact(() => {
      // The order matters: #end marks a delivered booking as completed, and the line after this
      // one replaces that with no_show where needed.
      deals.end(deedOf(id), "delivered", { by: provider ?? undefined, at });
      this.#setStatus(id, result);
    });
  }

  #demand(isAllowed: boolean) {
    if (!isAllowed) throw new Refusal(409, "This can't be done with the booking any more");
  }

  #end({ id, service, client, room }: StoredBooking, end: End) {
    this.#setStatus(id, end === "delivered" ? "completed" : "cancelled");
    // When the service has been deleted, this is falsy and the client stays in the room. Those who
    // cancel a seminar leave because others go on using it; a room of two is left as it is.
    const isSeminar = service && this.offers.isSeminar(service);
    if (end === "called off" && client && isSeminar) this.core.rooms.dismiss(room, client);
  }

  #setStatus(id: number, status: BookingStatus) {
    this.core.db.run("UPDATE bookings SET status = ? WHERE id = ?", status, id);
    // Loads the row again to learn whom to tell, as callers pass only the id.
    this.#showChange(this.find(id));
  }

  /** Refreshes the booking on the devices of client and provider. */
  #showChange({ client, provider }: StoredBooking) {
    for (const user of [client, provider]) if (user) this.core.live.tellChange(user, "bookings");
  }

  /**
   * With a start date, bookings from then on in order. Without one, upcoming bookings first, then past ones, latest
   * first.
   */
  page(side: "client" | "provider", user: number, input: Input): BookingsPage {
    const day = input.day("dateFrom");
    // The side goes into the SQL as a column name, so it must stay one of the two literals. The
    // reference time is midnight, so this morning's session still counts as upcoming at noon. The
    // first sort key puts past sessions last; the distance then orders upcoming ones forwards and
    // past ones backwards.
    const { items, counts } = this.core.db.page<StoredBooking>(
      input.page(50, 1000), // this list has no pages: the app asks for a higher limit instead
      `SELECT * FROM bookings
       WHERE ${side} = ?1 AND (?2 = '' OR status = ?2) AND (?4 = '' OR startsAt >= ?3)
       ORDER BY startsAt < ?3, abs(startsAt - ?3), id`,
      user,
      input.text("status", 20),
      this.zone.read(`${day || this.zone.day(this.core.clock.now())}T00:00`),
      day,
    );
    return { bookings: items.map((booking) => this.describe(booking)), total: counts.total };
  }

  describe(booking: StoredBooking): Booking {
    const { service, tariff, clientNote, price, fee }: Terms = JSON.parse(booking.terms);
    // After the client's account is deleted, the booking is still listed, with client id 0 and
    // empty names.
    const client = booking.client ? this.core.accounts.find(booking.client) : undefined;
    return {
      id: booking.id,
      serviceId: booking.service ?? 0,
      service,
      tariff,
      clientId: booking.client ?? 0,
      client: {
        karmicName: client?.karmicName ?? "",
        spiritualName: client?.spiritualName ?? "",
        avatar: client?.avatarUrl ?? "",
      },
      status: booking.status,
      scheduledAt: this.zone.write(booking.startsAt),
      endAt: this.zone.write(booking.endsAt),
      timezone: this.zone.name,
      durationMinutes: (booking.endsAt - booking.startsAt) / minute,
      clientNote,
      pricePaid: price,
      platformFeeAmount: fee,
      providerNetAmount: price - fee,
      chatRoomId: booking.room,
    };
  }

  #findAddress(booking: StoredBooking): string {
    const { service: agreed, place = "" }: Terms = JSON.parse(booking.terms);
    if (agreed.channel !== "offline") return "";
    // An empty current address falls back to the agreed one, just like a missing offer.
    return this.#findCurrentOffer(booking)?.offlineAddress || place;
  }

  /** The link of an online session, once it is confirmed. */
  #findLink(booking: StoredBooking): string {
    const { service: agreed, place = "" }: Terms = JSON.parse(booking.terms);
    // The channel agreed when booking decides, even if the service has changed its channel since.
    if (booking.status !== "confirmed" || agreed.channel === "offline") return "";
    return this.#findCurrentOffer(booking)?.channelLink || place;
  }

  /**
   * The service as it is now, because the provider may have moved since the booking. Undefined once the session is over or
   * cancelled, and for a request after a block: the client mustn't learn the new place then.
   */
  #findCurrentOffer({ service, status, client, provider, endsAt }: StoredBooking): Offer | undefined {
    const { clock, people } = this.core;
    const isOpen =
      status === "confirmed" || (status === "pending" && people.maySee(client ?? 0, provider ?? 0));
    // Undefined makes both callers fall back to the place stored in the terms.
    return service && isOpen && endsAt > clock.now() ? this.offers.readOffer(service) : undefined;
  }

  /** An iCalendar file. Its times are in UTC, so that calendars show them in each reader's time zone. */
  writeCalendar(booking: StoredBooking): string {
    const { service, tariff }: Terms = JSON.parse(booking.terms);
    // At most one of the two is filled: #findAddress is empty unless the channel is offline, and
    // #findLink is empty if it is.
    const place = this.#findAddress(booking) || this.#findLink(booking);
    // Leaves the compact form iCalendar asks for: the time part 09:30:00.000Z becomes 093000Z.
    const time = (at: number) => new Date(at).toISOString().replace(/[-:]|\.\d+/g, "");
    // Commas, semicolons and backslashes are escaped first. In the other order, the backslash of
    // an inserted \n would be doubled and the line break lost.
    const line = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\r?\n/g, "\\n");
    // The format wants CRLF after each line, and the empty last element provides it for the final
    // one. The UID depends only on the id, so a calendar can recognise the same booking in a later
    // file.
    return [
      "BEGIN:VCALENDAR",
      "VERSION:2.0",
      "PRODID:-//Selvara//Bookings//EN",
      "BEGIN:VEVENT",
      `UID:booking-${booking.id}@selvara`,
      `DTSTAMP:${time(this.core.clock.now())}`,
      `DTSTART:${time(booking.startsAt)}`,
      `DTEND:${time(booking.endsAt)}`,
      `SUMMARY:${line(service.title)}`,
      `DESCRIPTION:${line(tariff.name)}`,
      ...(place ? [`LOCATION:${line(place)}`] : []),
      "END:VEVENT",
      "END:VCALENDAR",
      "",
    ].join("\r\n");
  }
}

/**
 * Also spelled out in the constructor's query for bookings without a deal; both must change
 * together.
 */
const deedOf = (booking: number) => `booking:${booking}`;

/** Reads a date range, limited to `max` days. */
export function readDays(input: Input, today: string, max: number): [string, string] {
  const first = input.day("dateFrom") || input.day("date") || today;
  // Days as text sort by date, so the first of the two is the earlier. From the 1st with a max of
  // 7, a dateTo of the 20th gives the 8th. The default for last only satisfies the type checker,
  // as the array has two elements.
  const [last = first] = [input.day("dateTo") || first, addDays(first, max)].sort();
  return [first, last];
}
