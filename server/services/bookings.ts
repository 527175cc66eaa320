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
import type { Offers } from "./offers";

/** What was agreed, whatever becomes of the service. */
interface Terms {
  service: Booking["service"];
  tariff: Booking["tariff"];
  /** An address in a town, or in the web. */
  place?: string;
  clientNote: string;
  price: number;
  fee: number;
}

interface StoredBooking {
  id: number;
  service: number | null;
  provider: number | null;
  client: number | null;
  status: BookingStatus;
  startsAt: number;
  endsAt: number;
  terms: string;
  room: number;
}

const minute = 60_000;
/** How long providers can say how a session went. */
const timeToClose = 3 * 24 * 60 * minute;

/** Reserved hours. The price is set aside when somebody books, and is the provider's once the session has taken place. */
export class Bookings {
  constructor(
    readonly core: Core,
    readonly offers: Offers,
    readonly zone: Zone,
  ) {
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

    core.rooms.findLink = (room, user) => {
      const sql =
        "SELECT * FROM bookings WHERE room = ? AND ? IN (client, provider) AND status = 'confirmed'";
      const booking = core.db.get<StoredBooking>(sql, room, user);
      return booking ? this.#findLink(booking) : "";
    };

    core.rooms.errands.push((room) => {
      const sql =
        "SELECT 1 FROM bookings WHERE room = ? AND status IN ('pending', 'confirmed') AND endsAt > ?";
      return core.db.get(sql, room, core.clock.now() - timeToClose) !== undefined;
    });

    core.accounts.eraseWith("client", "bookings", "terms", ["clientNote"]);

    core.deals.serve("booking", {
      reminder: "tomorrow",
      isDelivered: (id, leaver) => this.#isDelivered(this.find(id), leaver),
      end: (id, end) => this.#end(this.find(id), end),
      lead: {
        payer: () => ({ type: "booking", ...leadTo("MyBookings") }),
        earner: () => ({ type: "booking", ...leadTo("IncomingBookings") }),
      },
    });
    const older = core.db.all<StoredBooking>(
      `SELECT * FROM bookings WHERE status IN ('pending', 'confirmed') AND client NOT NULL AND provider NOT NULL
       AND 'booking:' || id NOT IN (SELECT deed FROM deals)`,
    );
    for (const booking of older) core.deals.open(this.#describeDeal(booking));
  }

  /** Clients who leave in the middle of a session have had it, providers haven't given it. */
  #isDelivered({ status, client, startsAt, endsAt }: StoredBooking, leaver?: number): boolean {
    const at = client === leaver ? startsAt : endsAt;
    return status === "confirmed" && at <= this.core.clock.now();
  }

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

  /** A request lapses when its hour begins. */
  #findLatestDay({ status, startsAt, endsAt, terms }: StoredBooking): number | undefined {
    if (status === "pending") return startsAt;
    const { price }: Terms = JSON.parse(terms);
    return price > 0 ? Math.max(endsAt, this.core.clock.now()) + timeToClose : undefined;
  }

  /** Two people may press at the same moment: the first one gets the hour, the other has paid nothing. */
  book(client: User, serviceId: number, request: BookingRequest): StoredBooking {
    const { db } = this.core;
    const service = this.offers.get(serviceId, client);
    const tariff = this.offers.tariffsOf(serviceId).find(({ id }) => id === request.tariffId);
    if (service.owner === client.ID) throw new Refusal(400, "You can't book your own service");
    if (!tariff || service.status !== "active") throw new Refusal(404, "This service is no longer available");

    const startsAt = this.zone.read(request.scheduledAt);
    return db.transact(() => {
      if (this.#hasBooked(client.ID, serviceId, startsAt))
        throw new Refusal(409, "You have booked this hour already");
      if (!this.#isOffered(service, startsAt, tariff.durationMinutes))
        throw new Refusal(409, "This hour is taken. Please choose another one.");
      return this.reserve(client.ID, serviceId, tariff, startsAt, request.clientNote);
    });
  }

  /** Whether the hour is offered and free is for the caller to know. */
  reserve(
    client: number,
    serviceId: number,
    tariff: ServiceTariff,
    startsAt: number,
    clientNote = "",
  ): StoredBooking {
    const { db, deals, rooms, settings, wallet } = this.core;
    const service = this.offers.find(serviceId);
    const { title, coverImageUrl, channel, owner, isSelvara, ...offer } = this.offers.describeOwn(service);
    const terms: Terms = {
      service: { title, coverImageUrl, channel, owner: { karmicName: owner.karmicName } },
      tariff: { name: tariff.name },
      place: channel === "offline" ? offer.offlineAddress : offer.channelLink,
      clientNote,
      price: tariff.price,
      fee: Math.round(tariff.price * settings.serviceFeePercent) / 100,
    };
    return db.transact(() => {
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
      const most = isSelvara ? Math.floor((tariff.price * tariff.maxBonusQmxPercent) / 100) : 0;
      const bonus = Math.min(wallet.balance(client).bonusBalance, most);
      const booking = this.find(id);
      deals.open({ ...this.#describeDeal(booking), bonus });
      this.#showChange(booking);
      return booking;
    });
  }

  /** All who come to a seminar meet in one room; any other session has a room of its own. */
  #findSeminarRoom(service: number, startsAt: number): number | undefined {
    if (!this.offers.isSeminar(service)) return undefined;
    const sql =
      "SELECT room FROM bookings WHERE service = ? AND startsAt = ? AND status IN ('pending', 'confirmed')";
    return this.core.db.get<{ room: number }>(sql, service, startsAt)?.room;
  }

  #hasBooked(client: number, service: number, startsAt: number): boolean {
    const sql =
      "SELECT 1 FROM bookings WHERE client = ? AND service = ? AND startsAt = ? AND status IN ('pending', 'confirmed')";
    return this.core.db.get(sql, client, service, startsAt) !== undefined;
  }

  #isOffered({ id, owner }: { id: number; owner: number }, startsAt: number, minutes: number): boolean {
    const day = this.zone.day(startsAt);
    const hours = this.hoursOf(id, owner, [day, day]).flatMap(({ slots }) => slots);
    const hour = hours.find(({ startTime }) => this.zone.read(startTime) === startsAt);
    return hour !== undefined && hour.spotsAvailable > 0 && minutes <= hour.freeMinutes;
  }

  hoursOf(service: number, provider: number, days: [string, string]) {
    const sessions = this.#sessionsOf(service);
    if (!sessions) return [];
    const taken = findTaken(this.core, provider);
    return findHours(service, sessions, taken, this.zone, this.core.clock.now(), days);
  }

  #sessionsOf(service: number) {
    const week = this.offers.weekOf(service);
    if (!this.offers.isSeminar(service)) return week && sessionsOfWeek(week);
    const tariffs = this.offers.tariffsOf(service);
    const { durationMinutes = 60 } = tariffs.find(({ isDefault }) => isDefault) ?? tariffs[0] ?? {};
    return sessionsOnDates(this.offers.datesOf(service), durationMinutes);
  }

  find(id: number): StoredBooking {
    const booking = this.core.db.get<StoredBooking>("SELECT * FROM bookings WHERE id = ?", id);
    if (!booking) throw new Refusal(404, "This booking is not there");
    return booking;
  }

  /** For those whom it concerns. */
  check(id: number, user: number, who: ("client" | "provider")[]): StoredBooking {
    const booking = this.find(id);
    if (!who.some((role) => booking[role] === user)) throw new Refusal(404, "This booking is not there");
    return booking;
  }

  /** Only before it begins: from then on the client couldn't call it off any more. */
  confirm(booking: StoredBooking, at = this.core.clock.now()) {
    this.#demand(booking.status === "pending" && booking.startsAt > at);
    const { db, deals } = this.core;
    const status = "confirmed";
    db.transact(() => {
      this.#setStatus(booking.id, status);
      deals.setLatest(deedOf(booking.id), this.#findLatestDay({ ...booking, status }));
    });
  }

  /** Clients can call it off until it begins, providers until they are paid. */
  cancel({ id, status, provider, startsAt }: StoredBooking, user: number) {
    const isOpen = status === "pending" || status === "confirmed";
    this.#demand(isOpen && (provider === user || startsAt > this.core.clock.now()));
    this.core.deals.end(deedOf(id), "called off", { by: user });
  }

  /** Whoever didn't come pays too. */
  finish({ id, status, endsAt, provider }: StoredBooking, result: "completed" | "no_show", at?: number) {
    const { clock, db, deals } = this.core;
    this.#demand(status === "confirmed" && endsAt <= clock.now());
    db.transact(() => {
      deals.end(deedOf(id), "delivered", { by: provider ?? undefined, at });
      this.#setStatus(id, result);
    });
  }

  #demand(isAllowed: boolean) {
    if (!isAllowed) throw new Refusal(409, "This can't be done with the booking any more");
  }

  #end({ id, service, client, room }: StoredBooking, end: End) {
    this.#setStatus(id, end === "delivered" ? "completed" : "cancelled");
    const isSeminar = service && this.offers.isSeminar(service);
    if (end === "called off" && client && isSeminar) this.core.rooms.dismiss(room, client);
  }

  #setStatus(id: number, status: BookingStatus) {
    this.core.db.run("UPDATE bookings SET status = ? WHERE id = ?", status, id);
    this.#showChange(this.find(id));
  }

  /** On all devices that have the booking before them. */
  #showChange({ client, provider }: StoredBooking) {
    for (const user of [client, provider]) if (user) this.core.live.tellChange(user, "bookings");
  }

  /**
   * Those from a day on come in their order. Without a day the list begins today, and after what is to come stands what is
   * past, the latest first.
   */
  page(side: "client" | "provider", user: number, input: Input): BookingsPage {
    const day = input.day("dateFrom");
    const { items, counts } = this.core.db.page<StoredBooking>(
      input.page(50, 1000), // there are no pages: who wants more asks for a higher limit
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

  /** The provider may have moved since. */
  #findAddress({ service, terms }: StoredBooking): string {
    const { service: agreed, place = "" }: Terms = JSON.parse(terms);
    if (agreed.channel !== "offline") return "";
    return (service && this.offers.readOffer(service).offlineAddress) || place;
  }

  /** Where they meet in the web, once that is agreed. The provider may have changed it since. */
  #findLink({ service, status, terms }: StoredBooking): string {
    const { service: agreed, place = "" }: Terms = JSON.parse(terms);
    if (status !== "confirmed" || agreed.channel === "offline") return "";
    return (service && this.offers.readOffer(service).channelLink) || place;
  }

  /** For calendars, which show each reader their own hour. */
  writeCalendar(booking: StoredBooking): string {
    const { service, tariff }: Terms = JSON.parse(booking.terms);
    const place = this.#findAddress(booking) || this.#findLink(booking);
    const time = (at: number) => new Date(at).toISOString().replace(/[-:]|\.\d+/g, "");
    const line = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\r?\n/g, "\\n");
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

const deedOf = (booking: number) => `booking:${booking}`;

/** So many days at most. */
export function readDays(input: Input, today: string, most: number): [string, string] {
  const first = input.day("dateFrom") || input.day("date") || today;
  const [last = first] = [input.day("dateTo") || first, addDays(first, most)].sort();
  return [first, last];
}
