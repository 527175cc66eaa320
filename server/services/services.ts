/*
 * Registers the HTTP routes for services, their tariffs and schedules, and the bookings made on
 * them. A route turns the request into checked values with the readers at the end, establishes
 * what the caller may do, and then leaves the work to one shared Offers and one shared Bookings
 * object. For changes to a service, offers.getOwn is the gate; for a booking, bookings.check is,
 * with the roles that may act. Registration also connects both objects to other parts of the core,
 * such as the demo data and the offers in posts.
 */
import type { FastifyInstance } from "fastify";
import type { DaySchedule, ServiceWeeklySchedule } from "features/services";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Input, wrongField } from "../core/input";
import { leadTo } from "../core/pushes";
import { Refusal } from "../core/refusal";
import { Zone } from "../core/zone";
import { Bookings, readDays } from "./bookings";
import { demoServices } from "./demoServices";
import { type Offer, Offers } from "./offers";

const weekDays = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"] as const;

export function services(api: FastifyInstance, core: Core) {
  const { clock, db, demo, knowledge, pushes, secrets, settings, uploads } = core;
  const zone = new Zone(settings.timeZone);
  const offers = new Offers(core);
  const bookings = new Bookings(core, offers, zone);
  secrets.push("SELECT * FROM bookings");
  knowledge.add("services", (reader) => offers.listPassages(reader));
  core.postOffers.checkService = (id) => offers.checkOffered(id);
  demo.set("services", (people) => demoServices(core, offers, bookings, people));

  api.get("/services", async ({ user, input, tradition }) => offers.list(user, input, tradition));
  api.get("/services/my", async ({ user }) => ({ services: offers.listOwn(user) }));

  api.post("/services/upload", async (request) => ({
    photoUrl: (await uploads.receive(request, "photo", images, 10)).url,
  }));

  api.get("/services/:id", async ({ user, input }) => offers.show(input.id("id"), user));

  api.post("/services", async ({ user, input }) => {
    // Reads the input before the transaction starts, so a wrong field is refused before anything
    // is written.
    const offer = readOffer(input);
    return db.transact(() => {
      const id = offers.add(user.ID, { ...offer, language: user.language ?? "" });
      return offers.describeOwn(offers.getOwn(id, user));
    });
  });

  api.put("/services/:id", async ({ user, input, body }) => {
    const { id, offer } = offers.getOwn(input.id("id"), user);
    // A missing link or address means that it was removed; other missing fields stay unchanged.
    const before = { ...JSON.parse(offer), channelLink: undefined, offlineAddress: undefined };
    // The stored offer stands in for fields that the body lacks, so a request with just an address
    // still has its required title. Spreading it first also keeps properties that readOffer
    // doesn't return, such as the language set on creation.
    offers.update(id, { ...before, ...readOffer(new Input(before, body)) });
    return { ok: true };
  });

  api.delete("/services/:id", async ({ user, input }) => {
    const { id } = offers.getOwn(input.id("id"), user);
    // Only open bookings that haven't ended stand in the way. A confirmed session that ended an
    // hour ago doesn't, even if nobody marked it as completed.
    const sql =
      "SELECT 1 FROM bookings WHERE service = ? AND status IN ('pending', 'confirmed') AND endsAt > ?";
    if (db.get(sql, id, clock.now()))
      throw new Refusal(
        409,
        "People have booked this service. Hold these sessions, or reject them: the money goes back.",
      );
    db.run("DELETE FROM services WHERE id = ?", id);
    return { ok: true };
  });

  api.post("/services/:id/publish", async ({ user, input }) => {
    const { id } = offers.getOwn(input.id("id"), user);
    // Booking needs a tariff id, so a service without tariffs could be seen but not booked.
    if (offers.tariffsOf(id).length === 0) throw new Refusal(409, "Add a price first");
    offers.setStatus(id, "active");
    return { ok: true };
  });

  api.post("/services/:id/pause", async ({ user, input }) => {
    offers.setStatus(offers.getOwn(input.id("id"), user).id, "paused");
    return { ok: true };
  });

  api.get("/services/:id/tariffs", async ({ user, input }) => ({
    tariffs: offers.tariffsOf(offers.get(input.id("id"), user).id),
  }));

  api.post("/services/:id/tariffs", async ({ user, input }) => {
    const { id: service } = offers.getOwn(input.id("id"), user);
    const tariff = readTariff(input);
    return { ...tariff, id: offers.addTariff(service, tariff) };
  });

  /** Throws unless the tariff or date belongs to one of the caller's services. */
  function checkOwner(
    table: "tariffs" | "service_dates",
    user: Parameters<typeof offers.getOwn>[1],
    id: number,
  ) {
    // A placeholder can't stand for a table name, so the name is put into the text. The
    // parameter's type limits it to two fixed names; never pass user input here.
    const row = db.get<{ service: number }>(`SELECT service FROM ${table} WHERE id = ?`, id);
    // An id without a row leads to service 0, so getOwn refuses it in the same way as somebody
    // else's service.
    offers.getOwn(row?.service ?? 0, user);
  }

  api.put("/tariffs/:id", async ({ user, input }) => {
    checkOwner("tariffs", user, input.id("id"));
    // Replaces all five columns, unlike the update of a service: if sessionsCount is missing, it
    // becomes 1 and doesn't keep its stored value.
    const { name, price, durationMinutes, sessionsCount, isDefault } = readTariff(input);
    db.run(
      "UPDATE tariffs SET name = ?, price = ?, durationMinutes = ?, sessionsCount = ?, isDefault = ? WHERE id = ?",
      name,
      price,
      durationMinutes,
      sessionsCount,
      isDefault,
      input.id("id"),
    );
    return { ok: true };
  });

  api.delete("/tariffs/:id", async ({ user, input }) => {
    checkOwner("tariffs", user, input.id("id"));
    db.run("DELETE FROM tariffs WHERE id = ?", input.id("id"));
    return { ok: true };
  });

  api.get("/services/:id/schedule", async ({ user, input }) => ({
    schedules: offers.datesOf(offers.get(input.id("id"), user).id),
  }));

  api.post("/services/:id/schedule", async ({ user, input }) => {
    const { id } = offers.getOwn(input.id("id"), user);
    const entry = {
      isActive: input.flag("isActive"),
      timeStart: readTime(input, "timeStart"),
      specificDate: input.day("specificDate"),
      dayOfWeek: input.has("dayOfWeek") ? Math.min(input.count("dayOfWeek"), 6) : undefined,
    };
    return { id: offers.addDate(id, entry), ...entry };
  });

  api.delete("/schedule/:id", async ({ user, input }) => {
    checkOwner("service_dates", user, input.id("id"));
    db.run("DELETE FROM service_dates WHERE id = ?", input.id("id"));
    return { ok: true };
  });

  api.get("/services/:id/schedule/weekly", async ({ user, input }) => {
    const { id } = offers.get(input.id("id"), user);
    const week = offers.weekOf(id);
    // A service can exist without a week, for example right after its creation.
    if (!week) throw new Refusal(404, "No week has been set up yet");
    return { serviceId: id, ...week };
  });

  api.put("/services/:id/schedule/weekly", async ({ user, input }) => {
    offers.setWeek(offers.getOwn(input.id("id"), user).id, readWeek(input));
    return { ok: true };
  });

  api.get("/services/:id/slots", async ({ user, input }) => {
    const service = offers.get(input.id("id"), user);
    // The date in the service's time zone, not in UTC: at 22:30 UTC it is already the next day in
    // Moscow.
    const today = zone.day(clock.now());
    const days = readDays(input, today, offers.isSeminar(service.id) ? 366 : 62); // seminars are announced long before
    const isOpen = service.status === "active";
    // A paused or unpublished service gives an empty list, not an error, so its page can still be
    // shown.
    return { days: isOpen ? bookings.hoursOf(service.id, service.owner, days) : [], timezone: zone.name };
  });

  api.post("/services/:id/book", async ({ user, input }) => {
    const request = {
      tariffId: input.id("tariffId"),
      scheduledAt: readMoment(input, "scheduledAt"),
      clientNote: input.text("clientNote", 2000).trim(),
    };
    // Booking and notification share a transaction, so an error while the push is prepared doesn't
    // leave a booking that the provider never heard of.
    return db.transact(() => {
      const booking = bookings.describe(bookings.book(user, input.id("id"), request));
      const { owner } = offers.get(booking.serviceId, user);
      pushes.send(owner, (say) => ({
        notification: {
          title: say("New booking"),
          body: say("{name}: {service}", { name: nameOf(user), service: booking.service.title }),
        },
        data: { type: "booking", ...leadTo("IncomingBookings") },
      }));
      return booking;
    });
  });

  api.get("/bookings/my", async ({ user, input }) => bookings.page("client", user.ID, input));
  api.get("/bookings/incoming", async ({ user, input }) => bookings.page("provider", user.ID, input));

  api.put("/bookings/:id/confirm", async ({ user, input }) => {
    const booking = bookings.check(input.id("id"), user.ID, ["provider"]);
    // Confirming comes first. If it is refused, for example because the session has begun, the
    // error ends the request and the client gets no push.
    bookings.confirm(booking);
    if (booking.client)
      pushes.send(booking.client, (say) => ({
        notification: {
          title: say("Your booking is confirmed"),
          body: bookings.describe(booking).service.title,
        },
        data: { type: "booking", ...leadTo("MyBookings") },
      }));
    return { ok: true };
  });

  api.put("/bookings/:id/cancel", async ({ user, input }) => {
    // Both sides may cancel, so the caller's id is passed on: the rules differ. A client is
    // refused once it is too late, while a provider can cancel until the booking is paid.
    bookings.cancel(bookings.check(input.id("id"), user.ID, ["client", "provider"]), user.ID);
    return { ok: true };
  });

  api.put("/bookings/:id/complete", async ({ user, input }) => {
    bookings.finish(bookings.check(input.id("id"), user.ID, ["provider"]), "completed");
    return { ok: true };
  });

  api.put("/bookings/:id/no-show", async ({ user, input }) => {
    // Shares finish with "completed", so the same conditions hold: not before the session is over,
    // and not after another outcome.
    bookings.finish(bookings.check(input.id("id"), user.ID, ["provider"]), "no_show");
    return { ok: true };
  });

  api.get("/bookings/:id/calendar.ics", async ({ user, input }, reply) => {
    const booking = bookings.check(input.id("id"), user.ID, ["client", "provider"]);
    return reply.type("text/calendar; charset=utf-8").send(bookings.writeCalendar(booking));
  });
}

/**
 * Used for new services and for updates. Texts of spaces alone count as missing: a category of "
 * " becomes "other". The formats are kept as JSON text, not as a list, which is why their default
 * is a quoted array.
 */
function readOffer(input: Input): Offer {
  const line = (name: string, fallback: string) => input.text(name, 300).trim() || fallback;
  return {
    title: input.requiredText("title", 200).trim(),
    description: input.text("description"),
    coverImageUrl: input.upload("coverImageUrl"),
    category: line("category", "other"),
    channel: line("channel", "video"),
    accessType: line("accessType", "paid"),
    channelLink: input.text("channelLink", 2000).trim(),
    offlineAddress: input.text("offlineAddress", 300).trim(),
    formats: line("formats", '["individual"]'),
    scheduleType: line("scheduleType", "booking"),
  };
}

/**
 * Values that are too large are reduced, not refused: 2000 minutes become 1440, one day. Without
 * sessionsCount the tariff is for one session. A price of 0 is allowed and makes the session free.
 */
const readTariff = (input: Input) => ({
  name: input.text("name", 200).trim(),
  price: input.amount("price"),
  durationMinutes: Math.min(input.id("durationMinutes"), 24 * 60),
  sessionsCount: Math.min(input.optionalId("sessionsCount") ?? 1, 1000),
  isDefault: input.flag("isDefault"),
});

function readWeek(input: Input): ServiceWeeklySchedule {
  // A missing record is read as an empty one. If only Monday is sent, the other six days become
  // disabled days without windows instead of causing an error.
  const inside = (record: Input, name: string) => new Input(record.has(name) ? record.record(name) : {});
  const sent = inside(input, "weeklySlots");
  const readDay = (day: Input): DaySchedule => ({
    enabled: day.flag("enabled"),
    slots: day.list("slots", 24).map((window) => {
      const [startTime, endTime] = [readTime(window, "startTime"), readTime(window, "endTime")];
      // Comparing texts works because readTime guarantees two digits for hours and minutes:
      // "09:30" sorts before "10:00". Empty windows and windows past midnight, such as 22:00 to
      // 02:00, are refused.
      if (endTime <= startTime) throw wrongField("endTime");
      return { startTime, endTime };
    }),
  });
  return {
    weeklySlots: Object.fromEntries(weekDays.map((day) => [day, readDay(inside(sent, day))])),
    slotDuration: Math.min(input.id("slotDuration"), 24 * 60),
    breakBetween: Math.min(input.count("breakBetween"), 24 * 60),
    maxBookingsPerDay: input.optionalId("maxBookingsPerDay"),
  };
}

/**
 * Accepts 00:00 to 23:59 with leading zeros; "9:30" and "24:00" are refused. The comparison in
 * readWeek relies on this form.
 */
function readTime(input: Input, name: string): string {
  const time = input.text(name, 5);
  if (/^([01]\d|2[0-3]):[0-5]\d$/.test(time)) return time;
  throw wrongField(name);
}

/**
 * Returns the text as it was sent, after checking both halves. Seconds may follow the minutes, as
 * in "T10:00:00", so the pattern has no end. A text without "T" has an empty time and is refused.
 */
function readMoment(input: Input, name: string): string {
  const moment = input.text(name, 30);
  const [day, time = ""] = moment.split("T");
  // The date gets an Input of its own under the original name, so the usual check for days applies
  // and an error names the field that the caller sent.
  if (new Input({ [name]: day }).day(name) && /^([01]\d|2[0-3]):[0-5]\d/.test(time)) return moment;
  throw wrongField(name);
}
