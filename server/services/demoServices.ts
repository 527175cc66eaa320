/*
 * Fills the database with the demo services and then books some of them. Each entry of demoOffers
 * goes through Offers to become a stored service with its tariffs, week and dates, and is then
 * viewed and reviewed by the demo visitors. The second half finds those services again by title
 * and takes sample bookings through Bookings as far as their listed status. Dates and booking
 * times are worked out from the core's clock, so they move with the day on which this runs.
 */
import type { BookingStatus } from "features/services";
import type { Core } from "../core/core";
import { addDays } from "../core/days";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Bookings } from "./bookings";
import { demoOffers } from "./demoOffers";
import { type Offer, type Offers, subjectOf } from "./offers";

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** The demo community's services and bookings. */
export function demoServices(core: Core, offers: Offers, bookings: Bookings, { id, ago }: DemoPeople) {
  // Service ids by title. The bookings below look their service up here, so their titles must
  // match those in demoOffers letter for letter.
  const ids = new Map<string, number>();
  for (const { owner, tariffs, week, sundays, dates = [], stars = [], ...offer } of demoOffers) {
    const service = offers.add(id(owner), { ...defaultOffer, ...offer });
    ids.set(offer.title, service);
    for (const tariff of tariffs) offers.addTariff(service, { ...defaultTariff, ...tariff });
    if (week) offers.setWeek(service, week);
    const today = bookings.zone.day(core.clock.now());
    for (const { time, inDays, weekDay, isCancelled = false } of dates) {
      // An empty date marks an entry that repeats weekly on dayOfWeek.
      const specificDate = inDays === undefined ? "" : addDays(today, inDays);
      offers.addDate(service, { isActive: !isCancelled, timeStart: time, specificDate, dayOfWeek: weekDay });
    }
    for (const week of sundays ? [1, 2, 3] : []) {
      // Sunday counts as 0, so this gives the next three Sundays after today. On a Wednesday (3)
      // they are 4, 11 and 18 days ahead; on a Sunday they are 7, 14 and 21, leaving out today.
      const specificDate = addDays(today, week * 7 - new Date(today).getUTCDay());
      offers.addDate(service, {
        isActive: true,
        timeStart: sundays ?? "",
        specificDate,
        dayOfWeek: undefined,
      });
    }
    // Must come before the views below, because show refuses a draft to anyone but its owner.
    offers.setStatus(service, "active");
    const guests = visitors.filter(
      (visitor) => visitor !== owner && core.people.maySee(id(visitor), id(owner)),
    );
    for (const guest of guests) offers.show(service, core.accounts.get(id(guest)));
    for (const [index, rating] of stars.entries()) {
      // Starts with a different guest for each service and wraps around: with 5 guests, service 3
      // gets its stars from guests 3, 4, 0 and so on.
      const guest = guests[(index + service) % guests.length] as PersonKey;
      core.reviews.add(subjectOf(service), id(guest), { rating, comment: "" }, ago(index * 24 * 60));
    }
  }

  const now = Math.floor(core.clock.now() / minute) * minute;
  const at = (days: number, time: string) =>
    bookings.zone.read(`${bookings.zone.day(now + days * day)}T${time}`);
  for (const [client, title, startsAt, clientNote, status] of [
    ["vera", "Хатха-йога для усталой спины", now - 3 * day, "", "completed"],
    ["vera", "Бережный разговор перед важным решением", now - 3 * hour, "", "confirmed"],
    ["vera", "Questions on the Bhagavad-gita", now + hour / 2, "Chapter 2, verse 47", "confirmed"],
    ["vera", "Личная консультация: свой путь в практике", at(2, "11:00"), "", "pending"],
    ["arjun", "Your birth chart, read with care", at(2, "13:00"), "", "pending"],
    ["grace", "Your birth chart, read with care", at(3, "19:00"), "Boston, 25 July, 11:05", "pending"],
    ["grace", "Акварель для спокойствия", at(1, "18:15"), "", "pending"],
    ["anna", "Воскресная кухня: прасад на сто человек", now - 5 * hour, "Сто двадцать гостей", "confirmed"],
  ] satisfies [PersonKey, string, number, string, BookingStatus][]) {
    // Ids start at 1, so an unknown title gives 0, finds no tariff and is skipped.
    const service = ids.get(title) ?? 0;
    const tariff = offers.tariffsOf(service).find(({ isDefault }) => isDefault);
    if (!tariff) continue;
    const booking = bookings.reserve(id(client), service, tariff, startsAt, clientNote);
    if (status !== "pending") bookings.confirm(booking, startsAt - day);
    if (status === "completed") bookings.finish(bookings.find(booking.id), status, now);
  }
}

/** Users who have viewed and reviewed everything. */
const visitors: PersonKey[] = ["grace", "vera", "daniel", "emily", "anna", "rohan", "leela"];

/**
 * With these formats and this schedule type an offer isn't a seminar; it has to override one of
 * them to become one.
 */
const defaultOffer: Offer = {
  title: "",
  description: "",
  coverImageUrl: "",
  category: "other",
  channel: "video",
  accessType: "paid",
  channelLink: "",
  offlineAddress: "",
  formats: '["individual"]',
  scheduleType: "booking",
};

const defaultTariff = { name: "", price: 100, durationMinutes: 60, sessionsCount: 1, isDefault: true };
