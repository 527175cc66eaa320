/*
 * Creates the demo trips in two passes: remember makes one trip a year for earlier years, then the
 * loop goes through demoPlans. Both use add, which stores the trip first because participants,
 * room and reviews need its id or its room. Reviews from both go through judge. Dates are reckoned
 * from the core's clock in the time zone of yatras.
 */
import type { Core } from "../core/core";
import { RoomTalk } from "../rooms/talk";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { demoPlans, type Opinion } from "./demoPlans";
import { type Plan, subjectOf, type Yatras } from "./yatras";

const day = 86_400_000;

/** The demo community's trips: upcoming, running, a draft of Vera's, and past ones. */
export function demoTrips(core: Core, yatras: Yatras, { id, ago }: DemoPeople) {
  const { accounts, clock, db, reviews, rooms } = core;
  const dayFromNow = (days: number) => yatras.zone.day(clock.now() + days * day);

  // Participants are written straight to the table as approved, without a request and an answer,
  // and then let into the room. The ids come from the outer id function.
  function add(organizer: PersonKey, plan: Plan, people: PersonKey[] = []) {
    const yatra = yatras.add(accounts.get(id(organizer)), plan);
    for (const person of people) {
      db.insert("yatra_people", { yatra: yatra.id, userId: id(person), message: "", status: "approved" });
      rooms.admit(yatra.room, id(person));
    }
    return yatra;
  }

  function judge(yatra: number, [author, rating, comment]: Opinion, at: number) {
    // One rating serves for organizer and route alike. A 5 recommends the trip, a 4 does not.
    const details = { organizerRating: rating, routeRating: rating, recommendation: rating > 4 };
    reviews.add(subjectOf(yatra), id(author), { rating, comment, details }, at);
  }

  /** Past trips no longer have a room. */
  function remember(organizer: PersonKey, title: string, years: number, praise: string) {
    for (let yearsAgo = years; yearsAgo > 0; yearsAgo--) {
      const year = Number(dayFromNow(0).slice(0, 4)) - yearsAgo;
      // The organizer can't travel as a guest. This leaves nine people for arjun, and all ten for
      // mikhail, who is not among the visitors.
      const companions = visitors.filter((visitor) => visitor !== organizer);
      const coverImageUrl = "/uploads/trip-vrindavan.png";
      const [startDate, endDate] = [`${year}-10-28`, `${year}-11-06`];
      const plan = {
        ...defaultPlan,
        coverImageUrl,
        title: `${title} ${year}`,
        startDate,
        endDate,
        description: praise,
      };
      // Inside this loop id is the trip's number and hides the function of that name. The slice
      // varies the group: ten years ago drops the first two companions, eight years ago none.
      const { id, room } = add(organizer, plan, companions.slice(yearsAgo % 4));
      // The trip lets go of its room before the room is deleted, so it never points to a missing
      // one.
      db.run("UPDATE yatras SET status = 'open', room = 0 WHERE id = ?", id);
      db.run("DELETE FROM rooms WHERE id = ?", room);
      // The index is always at least as large as the slice's start, so the author did take part.
      // Ten years ago gives index 6, and the rating is 4 because 10 divides by 5.
      const author = companions[4 + (yearsAgo % 4)] as PersonKey;
      judge(id, [author, yearsAgo % 5 ? 5 : 4, praise], Date.parse(endDate) + 3 * day);
    }
  }
  remember("arjun", "ब्रज चौरासी कोस", 10, "चौरासी कोस, एक भी शिकायत नहीं। फिर चलेंगे!");
  remember("mikhail", "Ганга, Ямуна и мы", 5, "Всё продумано до мелочей, и при этом спешить было некуда.");

  const roomTalk = new RoomTalk(core);
  for (const {
    organizer,
    days,
    people,
    asking = [],
    opinions = [],
    talk = [],
    isDraft,
    ...plan
  } of demoPlans) {
    const [startDate, endDate] = days.map(dayFromNow) as [string, string];
    const yatra = add(organizer, { ...defaultPlan, ...plan, startDate, endDate }, people);
    // A past trip gets its status directly instead of through publish. One that ends today has 0
    // here and still counts as current.
    if (days[1] < 0) db.run("UPDATE yatras SET status = 'open' WHERE id = ?", yatra.id);
    else if (!isDraft) yatras.publish(yatra);
    // No status is given, unlike the approved rows in add, so the table's default applies. These
    // people are not let into the room.
    for (const [person, message] of asking)
      db.insert("yatra_people", { yatra: yatra.id, userId: id(person), message });
    // Times run forward in the order of the list: 300 minutes ago, then 296, then 292.
    for (const [index, [speaker, content]] of talk.entries())
      roomTalk.add(yatra.room, { senderId: id(speaker), type: "text", content }, ago(300 - index * 4));
    for (const [index, opinion] of opinions.entries()) judge(yatra.id, opinion, ago((9 - index) * 24 * 60));
  }
}

/**
 * The order decides who joins which past trip. At least eight must remain without the organizer,
 * since the author's index goes up to 7.
 */
const visitors: PersonKey[] = [
  "grace",
  "vera",
  "daniel",
  "emily",
  "anna",
  "rohan",
  "leela",
  "ilya",
  "priya",
  "arjun",
];

/**
 * Plans are spread over this, so it only fills what they leave out. Past trips made by remember
 * keep its theme, empty cities and empty route.
 */
const defaultPlan: Plan = {
  title: "",
  theme: "vrindavan",
  startDate: "",
  endDate: "",
  startCity: "",
  endCity: "",
  description: "",
  requirements: "",
  costEstimate: "",
  maxParticipants: 15,
  routePoints: "[]",
};
