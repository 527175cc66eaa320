/*
 * Checks the computed dates against fixed ones and plausible bounds, then drives the routes of a
 * running server whose clock is moved by hand. One server and one clock serve all the route tests,
 * so imports and saved settings carry over. The order therefore matters: the import test needs
 * Omsk not yet asked for, and the settings test needs vera without saved settings, which the
 * reminder test gives her.
 */
import { type RunningServer, startServer } from "../index";
import { findZonePlace } from "../outside/zonePlaces";
import { signIn } from "../testing/visitor";
import { listObservances } from "./lunarCalendar";

const vrindavan = { latitude: 27.58, longitude: 77.7 };

test("the dates match printed calendars", () => {
  const observances = ["2026-01", "2026-05", "2026-06", "2026-09"].flatMap((month) =>
    listObservances(month, vrindavan),
  );
  // The English name is the key, so a name that occurred twice in these months would keep its
  // later date. Observances not listed below are ignored by toMatchObject.
  const days = Object.fromEntries(observances.map(({ name, date }) => [name[0], date]));
  expect(days).toMatchObject({
    "Shat-tila Ekadashi": "2026-01-14",
    "Bhaimi Ekadashi": "2026-01-29",
    "Nityananda Trayodashi": "2026-01-31",
    "Padmini Ekadashi": "2026-05-27", // this year has a leap month
    "Parama Ekadashi": "2026-06-11",
    "Krishna Janmashtami": "2026-09-04",
    Radhashtami: "2026-09-19",
  });
  // The same teacher has an appearance and a disappearance day under one name, so the comparison
  // includes the event type. The months are listed in order, which makes the results run by date.
  const teachers = ["2025-06", "2025-08", "2025-09", "2025-10", "2025-12", "2026-02"]
    .flatMap((month) => listObservances(month, vrindavan))
    .filter(({ name }) => /^(Srila Prabhupada|Bhaktisiddhanta|Bhaktivinoda)/.test(name[0]));
  expect(teachers.map(({ date, eventType }) => [date, eventType])).toEqual([
    ["2025-06-25", "disappearance"],
    ["2025-08-17", "appearance"],
    ["2025-09-05", "appearance"],
    ["2025-10-25", "disappearance"],
    ["2025-12-08", "disappearance"],
    ["2026-02-06", "appearance"],
  ]);
});

test("every year has all its fasts, each broken the next morning, anywhere on earth", () => {
  const months = Array.from({ length: 12 }, (_, index) => `2027-${String(index + 1).padStart(2, "0")}`);
  // The second place lies north of the Arctic Circle, where the sun stays down or up for weeks and
  // ordinary sunrise times don't exist. The third has its seasons reversed.
  for (const place of [
    vrindavan,
    { latitude: 68.97, longitude: 33.08 },
    { latitude: -41.3, longitude: 174.8 },
  ]) {
    const fasts = months.flatMap((month) => listObservances(month, place)).flatMap(({ fast }) => fast ?? []);
    // A lunar month of about 29.5 days has two fasts, so a year has 365 / 29.5 * 2, or about 24.7:
    // 24 or 25, depending on where the year begins.
    expect([24, 25]).toContain(fasts.length);
    for (const { start, paranaStart, paranaEnd } of fasts) {
      // From one sunrise to the next is about 24 hours. The bounds of 20 and 36 leave room for
      // shifting sunrises and a late parana, but not for one on the same day or two days later.
      expect(paranaStart - start).toBeGreaterThan(20 * 3_600_000);
      expect(paranaEnd).toBeGreaterThan(paranaStart);
      expect(paranaEnd - start).toBeLessThan(36 * 3_600_000);
    }
  }
});

describe("the calendar's routes", () => {
  let server: RunningServer;
  beforeAll(async () => {
    server = await startServer();
  });
  afterAll(() => server.close());

  // The default organisation matters: for "iskcon" a request without a city is refused even if the
  // time zone would give a place. Tests that rely on the time zone pass another one.
  const address = (city: string, name = "calendar", timezone = "Europe/Moscow", organizationId = "iskcon") =>
    `/ekadashi/${name}?${new URLSearchParams({ month: "2027-01", organizationId, timezone, city, country: "" })}`;

  test("a place is imported at its first request", async () => {
    const vera = signIn(server, "vera");
    const read = async (city: string) => (await vera.get(address(city))).body.providerDecision.reason;
    const status = async (city: string) => (await vera.get(address(city, "import-status"))).body.status;
    expect(await read("")).toBe("location_required");
    // Asking for the status doesn't start an import, so Omsk is still missing here. Only the
    // calendar request below puts it in the queue.
    expect(await status("Omsk")).toBe("missing");
    expect([await read("Omsk"), await read("Atlantis")]).toEqual(["import_queued", "import_queued"]);
    // An import is queued for 5 seconds and ends after 12. At 6 seconds it is running; another 8
    // make 14, past the end.
    server.core.clock.advance(6_000);
    expect([await read("Omsk"), await status("Omsk")]).toEqual(["import_running", "running"]);
    server.core.clock.advance(8_000);
    expect([await status("Omsk"), await status("Atlantis")]).toEqual(["published", "failed"]);
    expect(await read("Atlantis")).toBe("import_failed");

    const { events, providerDecision } = (await vera.get(address("Omsk"))).body;
    expect(providerDecision.mode).toBe("db_imported");
    // Uses the sunrise in Omsk, not Moscow: about half past nine local time.
    expect(events[0]).toMatchObject({ date: "2027-01-03", title: "Saphala Ekadashi", isEkadashi: true });
    // The stamp is in UTC and Omsk is six hours ahead, so 03:3x here is 09:3x there.
    expect(events[0].fastStartAt).toMatch(/^2027-01-03T03:3/);
    expect((await vera.get("/ekadashi/calendar?month=soon")).status).toBe(400);
  });

  test.each([
    ["Санкт-Петербург", "Europe/Moscow", "Saint Petersburg"],
    ["Киев", "Europe/Moscow", "Kyiv"],
    ["Магадан", "Asia/Magadan", "Magadan"], // missing on the map, but a time zone is named after it
    ["", "Europe/Kiev", "Kyiv"],
    ["", "Asia/Calcutta", "Kolkata"],
    ["", "Pacific/Fiji", "Fiji"],
    ["Мытищи", "Europe/Moscow", "Moscow"],
    ["Nowhere", "UTC", undefined],
    ["", "Mars/Base", undefined],
  ])("“%s” in the time zone %s has the sunrise of %s", async (city, timezone, place) => {
    const vera = signIn(server, "vera");
    const read = async () => (await vera.get(address(city, "calendar", timezone, "pure_bhakti"))).body;
    // The first read only queues the import; 15 seconds later it has ended and the second read
    // gets the month. Where no place is found, nothing is queued and both reads give the same
    // refusal.
    await read();
    server.core.clock.advance(15_000);
    const { providerDecision, ...month } = await read();
    expect(month.place).toBe(place);
    expect(providerDecision.reason).toBe(place ? "" : "location_required");
  });

  test("every time zone is named after a known place", () => {
    const zones = Intl.supportedValuesOf("timeZone");
    expect(zones.filter((zone) => !findZonePlace(zone))).toEqual([]);
  });

  test("reminder settings are returned as saved, to their owner only", async () => {
    const [vera, anna] = [signIn(server, "vera"), signIn(server, "anna")];
    const path = "/ekadashi/push-preferences";
    const preference = {
      enabled: true,
      fastStartReminder: false,
      paranaReminder: true,
      organizationId: "pure_bhakti",
      city: "Moscow",
      country: "",
      timezone: "Europe/Moscow",
      useQuietHours: false,
      quietStartHour: 22,
      quietEndHour: 7,
    };
    expect((await vera.get(path)).body).toMatchObject({ enabled: false, city: "" });
    expect(await vera.call("PUT", path, preference)).toEqual({ status: 200, body: preference });
    // The hour is refused while the input is being read, before anything is written, so the next
    // read still returns the earlier settings.
    expect((await vera.call("PUT", path, { ...preference, quietEndHour: 7.5 })).status).toBe(400);
    expect((await vera.get(path)).body).toEqual(preference);
    expect((await anna.get(path)).body).toMatchObject({ enabled: false, city: "" });
  });

  test("a fast is announced an hour ahead in local time, or before the quiet hours", async () => {
    const hour = 3_600_000;
    const { clock, pushes } = server.core;
    const omsk = { city: "Omsk", timezone: "Asia/Omsk" };
    const save = (person: "vera" | "anna" | "maria", more: object) =>
      signIn(server, person).call("PUT", "/ekadashi/push-preferences", {
        ...{ enabled: true, fastStartReminder: true, paranaReminder: false, organizationId: "iskcon" },
        ...{ country: "", useQuietHours: false, quietStartHour: 21, quietEndHour: 8, ...more },
      });
    await save("vera", { ...omsk, paranaReminder: true });
    // Saving again replaces the plan made by the first save. If the old plan still fired, vera
    // would be told twice.
    await save("vera", omsk); // changed the settings
    await save("anna", { ...omsk, useQuietHours: true });
    await save("maria", { ...omsk, enabled: false });

    const begin = clock.now();
    // No month is shorter than 28 days, so this step can't skip one. Early in a month both dates
    // may fall into it, hence the Set below.
    const months = [0, 28].map((days) => new Date(begin + days * 24 * hour).toISOString().slice(0, 7));
    const starts = [...new Set(months)]
      .flatMap((month) => listObservances(month, { latitude: 54.99, longitude: 73.37 }))
      .flatMap(({ fast }) => (fast && fast.start - hour > begin ? fast.start : []));
    // The soonest fast whose reminder, an hour ahead, is still to come.
    const [start = 0] = starts;
    pushes.clear();
    // Stops 12 hours after the fast begins, well before its parana the next morning, so just the
    // reminder of the beginning is expected.
    while (clock.now() < start + 12 * hour) clock.advance(hour / 4);

    const told = (person: "vera" | "anna" | "maria") => {
      const { ID } = signIn(server, person).user;
      return pushes.sent
        .filter(({ user, data }) => user === ID && data.type === "ekadashi_reminder")
        .map(({ notification, sentAt }) => ({ body: notification.body, at: Date.parse(sentAt) }));
    };
    // Shifts the time by Omsk's six hours and then reads the UTC text as a wall clock: 03:35 UTC
    // becomes "09:35".
    const onTheWall = (at = 0) => new Date(at + 6 * hour).toISOString().slice(11, 16);
    const [hers, more] = told("vera");
    expect(more).toBeUndefined();
    expect(hers?.body).toMatch(new RegExp(`^Начало поста: \\d+ [а-я]+, ${onTheWall(start)}$`));
    // The reminder is planned 60 minutes ahead. Asking for more than 30 leaves room for a clock
    // step of 15.
    expect(start - (hers?.at ?? 0)).toBeGreaterThan(hour / 2);
    const [evening] = told("anna");
    expect(start - (evening?.at ?? 0)).toBeLessThan(24 * hour);
    // Anna's quiet hours run from 21 to 8, so her reminder moves back by whole hours until it is
    // outside them: for a fast at 06:10 that is 20:10 the evening before. The extra quarter of an
    // hour allows for one clock step. Padded times compare correctly as text.
    expect(onTheWall(evening?.at) > "08:00" && onTheWall(evening?.at) < "21:15").toBe(true);
    expect(told("maria")).toEqual([]);
  });
});
