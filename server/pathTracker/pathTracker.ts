/*
 * Registers the routes of the daily path and translates between requests, stored days and texts. A
 * day normally runs from check-in to a generated step, its completion and a reflection; the
 * assistant answers questions about a step in between. `PathDays` holds the state, and the routes
 * work out the current date anew from the user's time zone. Streaks and the weekly summary are
 * computed from the stored days at each request, so there are no totals to keep in step.
 */
import type { FastifyInstance } from "fastify";
import type { PathStep, PathToday, PathWeeklySummary } from "features/path-tracker";
import type { Core } from "../core/core";
import { addDays, writeDay } from "../core/days";
import { wrongField } from "../core/input";
import type { Language } from "../core/texts";
import { answer, farewells, feelings, requests, sumUp } from "./answers";
import { countStreaks } from "./calendar";
import { demoPath } from "./demoPath";
import { type PathDay, PathDays } from "./pathDays";
import { practices } from "./practices/choosePractice";
import { energies, kinds, lengths, type Minutes, moods, type Practice } from "./practices/practice";
import { isSection, sectionIds, sections } from "./sections";

export function pathTracker(api: FastifyInstance, core: Core) {
  const path = new PathDays(core);
  // Only registers the function; the demo days are written when it is called with the people.
  core.demo.set("path", (people) => demoPath(path, people));
  core.secrets.push("SELECT id, note, comment, completedAt, feeling FROM path_days WHERE note != ''");

  api.get("/path-tracker/today", async ({ user, language }): Promise<PathToday> => {
    const today = path.today(user.ID);
    const day = path.find(user.ID, today.day);
    return {
      date: writeDay(today.day, language),
      hasCheckin: Boolean(day?.mood),
      hasReflection: Boolean(day?.feeling),
      step: day?.practice ? describeStep(day, language) : null,
      state: {
        ...readStreaks(user.ID),
        unlockCount: path.sectionsOf(user.ID).length,
        unlockTotal: sectionIds.length,
      },
    };
  });

  api.post("/path-tracker/checkin", async ({ user, input }) => {
    // Finding the number in the list also narrows its type to `Minutes`. Other numbers, such as 4,
    // are refused and not rounded.
    const minutes = lengths.find((length) => length === input.number("availableMinutes"));
    if (!minutes) throw wrongField("availableMinutes");
    // Must come before `checkIn`, which reads the user's zone to decide on which date the check-in
    // falls.
    core.accounts.noteZone(user.ID, input.text("timezone", 100));
    path.checkIn(user.ID, {
      mood: input.choice("moodCode", moods),
      energy: input.choice("energyCode", energies),
      minutes,
      note: input.text("freeText"),
    });
    return { ok: true };
  });

  api.post("/path-tracker/generate-step", async ({ user, language }): Promise<{ step: PathStep }> => {
    return { step: describeStep(path.giveStep(user.ID), language) };
  });

  api.post("/path-tracker/complete", async ({ user, input }) => {
    // No date is sent or checked, so yesterday's step can be completed today and counts for
    // yesterday.
    path.complete(user.ID, input.id("stepId"));
    return { ok: true };
  });

  api.post("/path-tracker/reflect", async ({ user, input, language }) => {
    const feeling = input.choice("resultMood", feelings);
    path.reflect(user.ID, input.id("stepId"), feeling, input.text("reflectionText"));
    return { reply: farewells[feeling][language] };
  });

  api.post("/path-tracker/assistant", async ({ user, input, language }) => {
    const day = path.withStep(user.ID, input.id("stepId"));
    const request = input.choice("requestType", requests);
    // `day` was read before the count goes up, so the first request is answered with turn 0 and
    // the next with turn 1.
    if (request === "alternative") path.countTurn(day);
    const { mood, turn } = day;
    return {
      reply: answer({ request, ...findPractice(day.practice), mood: mood ?? "calm", turn, language }),
    };
  });

  api.get("/path-tracker/weekly-summary", async ({ user, language }): Promise<PathWeeklySummary> => {
    const { day: today } = path.today(user.ID);
    // After a flight west the latest rows can lie ahead of the local date; they are left out here.
    const all = path.since(user.ID, "").filter(({ day }) => day <= today);
    // Today doesn't count as missed until it is over, nor do days before the first check-in.
    const last = all.at(-1)?.day === today ? today : addDays(today, -1);
    // Seven dates that end with `last`: for 2027-01-10 they begin with 01-04. If the first stored
    // day is 01-08, three of them remain, and without any stored day the week is empty.
    const week = Array.from({ length: 7 }, (_, index) => addDays(last, index - 6)).filter(
      (date) => all[0] && date >= all[0].day,
    );
    const known = all.filter(({ day }) => week.includes(day));
    const completed = known.filter(({ completedAt }) => completedAt).length;
    // Counts steps, not check-ins, so 3 completed of 4 assigned give a rate of 75 even if there
    // were 6 check-ins. With none assigned the rate is 0, which avoids dividing by zero.
    const assigned = known.filter(({ practice }) => practice).length;
    return {
      fromDate: writeDay(week[0] ?? today, language),
      toDate: writeDay(week.at(-1) ?? today, language),
      completionRate: assigned && (completed / assigned) * 100,
      completedDays: completed,
      assignedDays: assigned,
      checkinDays: known.filter(({ mood }) => mood).length,
      ...readStreaks(user.ID),
      gentleSummary: sumUp(completed, week.length)[language],
      days: week.map((date) => {
        const day = known.find(({ day }) => day === date);
        return {
          date: writeDay(date, language, "weekday"),
          completed: Boolean(day?.completedAt),
          hasCheckin: Boolean(day?.mood),
        };
      }),
    };
  });

  api.post("/path-tracker/unlock-opened", async ({ user, input }) => {
    const section = input.requiredText("serviceId");
    // Refuses unknown names before they are stored, as each stored row raises the number of opened
    // sections.
    if (!isSection(section)) throw wrongField("serviceId");
    path.open(user.ID, section);
    return { ok: true };
  });

  api.get("/path-tracker/unlock-status", async ({ user }) => {
    return { opened: path.sectionsOf(user.ID), total: sectionIds.length };
  });

  // Days ahead of the local date stay in, unlike in the weekly summary, because `countStreaks`
  // expects them after a flight west. It also relies on the order by date that `since` gives.
  function readStreaks(user: number) {
    const done = path.since(user, "").filter(({ completedAt }) => completedAt);
    const { current, best } = countStreaks(done, path.today(user));
    return { streakCurrent: current, streakBest: best };
  }
}

/**
 * Needs a day that has a practice, otherwise the lookup throws. One caller checks this, and the
 * other passes a day fresh from `giveStep`.
 */
function describeStep({ id, practice, section, completedAt }: PathDay, language: Language): PathStep {
  const { practice: found, minutes } = findPractice(practice ?? "");
  const [title, ...instructions] = found[language];
  return {
    stepId: id,
    title,
    format: kinds[found.kind].name[language],
    durationMin: minutes,
    instructions,
    status: completedAt ? "completed" : "assigned",
    ...(section && { suggestedServiceId: section, suggestedServiceTitle: sections[section][language] }),
  };
}

/**
 * The duration comes from the list that contains the practice, not from the day's `minutes`. A
 * user who got a 3-minute step and then checks in again with 10 minutes keeps that step, and it is
 * still shown as 3 minutes long.
 */
function findPractice(name: string): { practice: Practice; minutes: Minutes } {
  for (const minutes of lengths) {
    const practice = practices[minutes].find((practice) => practice.name === name);
    if (practice) return { practice, minutes };
  }
  // Reached if a stored name is no longer in the lists, so a practice can't be removed or renamed
  // while days refer to it.
  throw new Error(`Unknown practice: ${name}`);
}
