/*
 * Turns a list of sample festivals, dated relative to the present, into ads with absolute times
 * and ids. Each entry's days and wall-clock times are resolved in its own time zone, and titles of
 * channels and services are looked up in the database. Those rows must exist before the call,
 * because a title that finds nothing is dropped silently.
 */
import type { DemoAd } from "../ads/demoAds";
import type { Core } from "../core/core";
import { Zone } from "../core/zone";
import { defaultTimezone } from "./announcement";

/**
 * The fields declared here are shorthand: they are taken off the entry and replaced by the start,
 * end and id lists of a real ad. `days` is added to the first day, so 2 makes a festival of three
 * calendar days.
 */
interface DemoFestival extends DemoAd {
  /** In the time zone of the festival. */
  festival: { inDays: number; from: string; days?: number; to?: string };
  /** Titles of channels and services that belong to it. */
  preachers?: string[];
  /**
   * Matched by exact title, like the preachers, so renaming a demo service or channel means
   * changing it here too.
   */
  services?: string[];
}

/**
 * A negative `inDays` gives a festival that is already running: with -1 and `days: 2` the open
 * kitchen began yesterday and ends tomorrow at 20:00. It names no zone and so gets the default
 * one.
 */
const demoList: DemoFestival[] = [
  {
    author: "leela",
    category: "events",
    hoursAgo: 40,
    city: "Rishikesh",
    title: "River of lamps",
    description:
      "At dusk we set a thousand little lamps on the Ganges, one for everybody who asked for one. Bring a wish, or come for the singing.",
    isFree: true,
    pictures: ["ad-river"],
    festival: { inDays: 5, from: "18:00", to: "21:00" },
    festivalTimezone: "Asia/Kolkata",
    organizerName: "Friends of the river",
    venueName: "Triveni Ghat",
    venueAddress: "Triveni Ghat Road, Rishikesh",
    preachers: ["यमुना की सुबह"],
  },
  {
    author: "mikhail",
    category: "events",
    hoursAgo: 36,
    city: "Novosibirsk",
    title: "Киртан под берёзами",
    description:
      "Три дня в лесу: утром тишина, днём общая кухня, вечером мриданга у костра. Палатки есть, тёплые носки берите свои.",
    price: 3500,
    pictures: ["ad-camp", "service-drum"],
    festival: { inDays: 12, from: "11:00", days: 2, to: "16:00" },
    festivalTimezone: "Asia/Novosibirsk",
    organizerName: "Пасека Мукунды",
    venueName: "Поляна у Оби",
    venueAddress: "Новосибирск, посёлок Боровое",
    preachers: ["Мёд и мриданга"],
  },
  {
    author: "arjun",
    category: "events",
    hoursAgo: 30,
    city: "Vrindavan",
    title: "रंग और फूलों की होली",
    description: "सूखे फूलों से बने रंग, ढोल और गुजिया। बच्चों के लिए अलग आँगन है, जहाँ पानी गुनगुना रहता है।",
    isFree: true,
    pictures: ["ad-colours"],
    festival: { inDays: 24, from: "08:00", to: "13:00" },
    festivalTimezone: "Asia/Kolkata",
    organizerName: "ब्रज मंडल के मित्र",
    venueName: "राधा कुंज आँगन",
    venueAddress: "लोई बाज़ार, वृंदावन",
    preachers: ["यमुना की सुबह"],
  },
  {
    author: "vera",
    category: "events",
    hoursAgo: 26,
    city: "Moscow",
    title: "Дни открытой кухни",
    description:
      "Три дня готовим вместе и кормим всех, кто заглянет. Можно резать, мешать, петь или просто есть. Сегодня борщ и сладкий рис.",
    isFree: true,
    pictures: ["service-kitchen"],
    festival: { inDays: -1, from: "12:00", days: 2, to: "20:00" },
    organizerName: "Воскресная кухня",
    venueName: "Дом у парка",
    venueAddress: "Москва, Большая Остроумовская, 10",
  },
  {
    author: "daniel",
    category: "events",
    hoursAgo: 20,
    city: "London",
    title: "Chariots in the park",
    description:
      "Three wooden chariots, five hundred hands on the ropes and lunch for everyone on the grass. Children ride, dogs supervise.",
    isFree: true,
    pictures: ["ad-chariot", "ad-colours"],
    festival: { inDays: 9, from: "11:00", to: "18:00" },
    festivalTimezone: "Europe/London",
    organizerName: "The Green Table",
    venueName: "Hyde Park",
    venueAddress: "Hyde Park Corner, London",
    preachers: ["Gita in the evening"],
    services: ["Reading in the garden"],
  },
];

/** The ads of the demo community that announce a festival. */
export function demoFestivals({ clock, db }: Core): DemoAd[] {
  // Gives at most one id per title. An unmatched title becomes an empty list, which flatMap
  // removes, so the ids hold no gaps.
  const find = (sql: string, titles: string[] = []) =>
    titles.flatMap((title) => db.get<{ id: number }>(sql, title)?.id ?? []);

  return demoList.map(({ festival, preachers, services, ...ad }) => {
    const festivalTimezone = ad.festivalTimezone ?? defaultTimezone;
    const zone = new Zone(festivalTimezone);
    // Finds the date in the festival's zone first, then the time on that date. At 20:00 UTC on
    // June 10 it is already June 11 in India, so `inDays: 5` with "18:00" means June 16, 12:30
    // UTC.
    const at = (inDays: number, time: string) => {
      const date = zone.day(clock.now() + inDays * 24 * 3_600_000);
      return clock.stamp(zone.read(`${date}T${time}`));
    };
    // Without `to` the end stays undefined, and the ad names no end.
    return {
      ...ad,
      festivalStartAt: at(festival.inDays, festival.from),
      festivalEndAt: festival.to && at(festival.inDays + (festival.days ?? 0), festival.to),
      festivalTimezone,
      preacherChannelIds: find("SELECT id FROM channels WHERE title = ?", preachers),
      linkedServiceIds: find("SELECT id FROM services WHERE offer ->> 'title' = ?", services),
    };
  });
}
