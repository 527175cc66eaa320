import type { ServiceTariff } from "features/services";
import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Bookings } from "./bookings";
import type { Offer, Offers } from "./offers";

interface DemoService extends Partial<Offer> {
  owner: PersonKey;
  title: string;
  tariffs: Partial<ServiceTariff>[];
}

/** What people of the community offer, and who has booked it. */
export function demoServices(
  { clock, accounts }: Core,
  offers: Offers,
  bookings: Bookings,
  { id }: DemoPeople,
) {
  for (const { owner, tariffs, ...offer } of offered) {
    const service = offers.add(id(owner), { ...usualOffer, ...offer });
    for (const tariff of tariffs) offers.addTariff(service, { ...usualTariff, ...tariff });
    offers.setWeek(service, week);
    offers.setStatus(service, "active");
    const [tariff] = offers.tariffsOf(service);
    const day = bookings.zone.write(clock.now() + 7 * 24 * 3_600_000).slice(0, 10);
    const [free] = bookings.hoursOf(service, id(owner), [day, day]).flatMap(({ slots }) => slots);
    if (tariff && free)
      bookings.book(accounts.get(id("vera")), service, { tariffId: tariff.id, scheduledAt: free.startTime });
  }
}

const usualOffer: Offer = {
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

const usualTariff = { name: "", price: 100, durationMinutes: 60, sessionsCount: 1, isDefault: true };

const day = { enabled: true, slots: [{ startTime: "09:00", endTime: "21:00" }] };
const week = {
  weeklySlots: {
    monday: day,
    tuesday: day,
    wednesday: day,
    thursday: day,
    friday: day,
    saturday: day,
    sunday: day,
  },
  slotDuration: 60,
  breakBetween: 0,
};

const offered: DemoService[] = [
  {
    owner: "priya",
    title: "Cooking for Ekadashi",
    description: "Three dishes without grains in an hour, in your own kitchen.",
    category: "health",
    language: "en",
    tariffs: [{ name: "One evening", price: 90 }],
  },
];
