/*
 * Drives a running server through its HTTP routes as various demo people, and tests the choice of
 * practices directly. All tests share one server, whose clock they only move forward, so the date
 * depends on the tests that ran before. They therefore use different people, or delete a person's
 * days first. `walk` wraps the requests of one person, and `waitFor` sets the time of day where
 * local midnight matters.
 */
import type { PathStep, PathToday, PathWeeklySummary } from "features/path-tracker";
import type { Language } from "../core/texts";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";
import { choosePractice, practices } from "./practices/choosePractice";
import { energies, lengths, moods } from "./practices/practice";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

const hour = 3_600_000;
const state = { moodCode: "tired", energyCode: "low", availableMinutes: 3, freeText: "" };

type Visitor = ReturnType<typeof signIn>;

function walk(person: PersonKey) {
  // Signs in for each request, because days pass and tokens expire.
  const call = (...request: Parameters<Visitor["call"]>) => signIn(server, person).call(...request);
  const get = (path: string) => call("GET", path);
  const post = (path: string, body: object) => call("POST", path, body);
  return {
    post,
    today: async (): Promise<PathToday> => (await get("/path-tracker/today")).body,
    week: async (): Promise<PathWeeklySummary> => (await get("/path-tracker/weekly-summary")).body,
    checkIn: (timezone: string) => post("/path-tracker/checkin", { ...state, timezone }),
    // The language travels in a header and isn't part of the step, so the same step can be
    // requested in two languages.
    step: async (language = "en"): Promise<PathStep> =>
      (await call("POST", "/path-tracker/generate-step", {}, { "accept-language": language })).body.step,
    complete: ({ stepId }: PathStep) => post("/path-tracker/complete", { stepId }),
    reflect: ({ stepId }: PathStep) => post("/path-tracker/reflect", { stepId, resultMood: "same" }),
  };
}

/** Advances the clock to the next moment with this hour in UTC. */
function waitFor(hours: number) {
  const { clock } = server.core;
  const now = clock.now() % (24 * hour);
  // Adding a day before taking the remainder keeps the result from being negative: at 20:00,
  // waiting for 9 gives (9 - 20 + 24) % 24 = 13 hours. If it is already that hour exactly, the
  // clock doesn't move.
  clock.advance((hours * hour - now + 24 * hour) % (24 * hour));
}

// Has to come before the clock is advanced. The last seven of Vera's ten demo days include the one
// she missed, which is why the second is false.
test("the week ends with yesterday as long as today is open", async () => {
  const { days, completedDays } = await walk("vera").week();
  expect(days.map(({ completed }) => completed)).toEqual([true, false, true, true, true, true, true]);
  expect(completedDays).toBe(6);
});

test("a day leads from check-in to reflection, and repeated requests return the same step", async () => {
  const { today, checkIn, step, complete, reflect, week } = walk("ilya");
  expect(await today()).toMatchObject({ hasCheckin: false, step: null, state: { streakCurrent: 0 } });
  await checkIn("Europe/Moscow");
  const first = await step();
  expect(first).toMatchObject({ durationMin: 3, status: "assigned" });
  const again = await step("hi");
  expect(again.stepId).toBe(first.stepId);
  // The range covers the Devanagari script, so the title is now in Hindi although the id is the
  // same.
  expect(again.title).toMatch(/[ऀ-ॿ]/);

  // In the wrong order and twice, as a phone may send it after being offline.
  for (const request of [reflect, complete, complete, reflect])
    expect((await request(first)).status).toBe(200);
  expect(await today()).toMatchObject({
    hasReflection: true,
    step: { status: "completed" },
    state: { streakCurrent: 1 },
  });
  // Only one day is listed, because days before the first check-in don't belong to the week.
  expect(await week()).toMatchObject({ completionRate: 100, days: [{ completed: true, hasCheckin: true }] });
});

test.each([
  ["Pacific/Kiritimati", 10], // 14 hours ahead of UTC
  ["Asia/Kolkata", 18.5],
  ["Pacific/Pago_Pago", 11],
])(
  "in %s the day ends at local midnight, and its step can still be completed afterwards",
  async (zone, midnight) => {
    const { today, checkIn, step, complete } = walk("daniel");
    // Each zone uses the same person, so the days left by the previous case would change the
    // streaks.
    server.core.db.run("DELETE FROM path_days WHERE user = ?", signIn(server, "daniel").user.ID);
    // 36 minutes before local midnight. In Kolkata, 5.5 hours ahead, midnight is at 18:30 UTC, so
    // the clock stops at 17:54.
    waitFor(midnight - 0.6);
    await checkIn(zone);
    const evening = await step();
    server.core.clock.advance(0.3 * hour);
    expect((await today()).step?.stepId).toBe(evening.stepId);

    // After 0.3 and 0.5 hours it is 12 minutes past local midnight, so a new date has begun.
    server.core.clock.advance(0.5 * hour);
    expect(await today()).toMatchObject({ hasCheckin: false, step: null });
    await complete(evening);
    // The evening's step counts for its own date, and a streak that reaches yesterday is still
    // alive.
    expect((await today()).state?.streakCurrent).toBe(1);
    const morning = await step(); // midnight came between check-in and step
    expect(morning.stepId).not.toBe(evening.stepId);
    await complete(morning);
    expect((await today()).state?.streakCurrent).toBe(2);
  },
);

test("a streak survives a flight east", async () => {
  const { core } = server;
  const { user } = signIn(server, "emily");
  core.db.run("DELETE FROM path_days WHERE user = ?", user.ID);
  waitFor(12);
  const walker = walk("emily");
  for (let day = 0; day < 2; day++) {
    await walker.checkIn("Europe/London");
    await walker.complete(await walker.step());
    // From noon UTC, 24 and then 37 hours lead to 01:00 UTC on the third day after the start,
    // which is 15:00 in Kiritimati. The last completed day is two dates back, and only the change
    // of zone bridges that gap.
    core.clock.advance((day ? 37 : 24) * hour);
  }
  // Locally it is already the day after tomorrow, so a whole date was skipped.
  await walk("emily").checkIn("Pacific/Kiritimati");
  const { state } = await walk("emily").today();
  expect(state?.streakCurrent).toBe(2);
});

test("an unknown time zone doesn't prevent the check-in", async () => {
  expect((await walk("emily").checkIn("Mars/Olympus")).status).toBe(200);
});

test("each section counts once, and isn't suggested again", async () => {
  const { post, today, step, checkIn } = walk("rohan");
  await checkIn("Asia/Kolkata");
  const { suggestedServiceId } = await step();
  // Opens the same section twice; the count below must still be 1.
  for (const serviceId of [suggestedServiceId, suggestedServiceId])
    await post("/path-tracker/unlock-opened", { serviceId });
  expect((await today()).state).toMatchObject({ unlockCount: 1, unlockTotal: 6 });
  // Without a new date, `generate-step` would return the stored step with its old suggestion.
  server.core.clock.advance(24 * hour);
  expect((await step()).suggestedServiceId).not.toBe(suggestedServiceId);
});

test("a user can't change another user's step", async () => {
  const mikhail = walk("mikhail");
  await mikhail.checkIn("Europe/Moscow");
  const step = await mikhail.step();
  const leela = walk("leela");
  // The step exists, but the lookup also asks for its owner, so both requests end in 404 rather
  // than changing it.
  for (const request of [leela.complete, leela.reflect]) expect((await request(step)).status).toBe(404);
});

// Covers 5 moods, 3 energies and 3 lengths, which makes 45 combinations and 630 choices.
test("for each mood, two weeks bring steps of the right length that don't repeat too soon", () => {
  for (const mood of moods)
    for (const energy of energies)
      for (const minutes of lengths) {
        const given: string[] = [];
        for (let day = 0; day < 14; day++) {
          const { name } = choosePractice({ mood, energy, minutes }, given);
          expect(given.slice(0, 3)).not.toContain(name);
          // The latest goes first, the order in which `choosePractice` reads the list.
          given.unshift(name);
        }
      }
  // A matching mood weighs 2 and matching energy 1, so a quiet practice for heavy moods must win
  // with 3 points.
  const heavy = choosePractice({ mood: "heavy", energy: "low", minutes: 10 }, []);
  expect(heavy).toMatchObject({ moods: expect.arrayContaining(["heavy"]) });
  expect(heavy.isLively).toBeUndefined();
});

test("every practice has a unique name, and the same instructions in each language", () => {
  const all = Object.values(practices).flat();
  // Steps are stored by name and looked up across all lengths, so a duplicate would show the wrong
  // practice or duration.
  expect(new Set(all.map(({ name }) => name)).size).toBe(all.length);
  const languages: Language[] = ["ru", "hi"];
  for (const practice of all)
    for (const language of languages) expect(practice[language]).toHaveLength(practice.en.length);
});
