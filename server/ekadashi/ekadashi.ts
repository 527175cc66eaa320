/*
 * Connects the computed calendar to the app: routes for the month, the import status and the
 * reminder settings, a source for the assistant, and the scheduling of reminders. A calendar
 * request is turned into a place, has to wait until that place's import is over, and then gets its
 * observances computed on the spot and worded in the reader's language. Settings are stored as
 * JSON, one row per user, and each save plans that user's next reminder anew.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type {
  EkadashiCalendarEvent,
  EkadashiCalendarMonth,
  EkadashiImportStatus,
  EkadashiOrganization,
  EkadashiPushPreference,
} from "features/portal";
import organizations from "../../features/portal/ekadashi/organizations.json";
import type { Core } from "../core/core";
import { Input, wrongField } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { findCity } from "../outside/placeNames";
import { findZonePlace, type ZonePlace } from "../outside/zonePlaces";
import { createCalendarSource } from "./calendarSource";
import { fastReminders } from "./fastReminders";
import { Imports } from "./imports";
import { listObservances, type Observance } from "./lunarCalendar";
import { fastRules, mahadvadashis, sayName } from "./names";

/** The calendar of fasts and commemorations, and its reminders. */
export function ekadashi(api: FastifyInstance, core: Core) {
  const { db } = core;
  const imports = new Imports(core);
  // Must run before fastReminders is called below, since that reads this table at once to plan the
  // reminders of users already saved.
  db.exec(`
    CREATE TABLE IF NOT EXISTS ekadashi_reminders (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      preference TEXT NOT NULL
    );
  `);

  api.get("/ekadashi/organizations", async (): Promise<{ organizations: EkadashiOrganization[] }> => {
    return { organizations: [...organizations, saraswatMath] };
  });

  api.get("/ekadashi/calendar", async ({ input, language }): Promise<EkadashiCalendarMonth> => {
    // Read first, so a malformed month is refused with 400 even when there is no place either.
    const month = readMonth(input);
    const place = findPlace(input);
    // For this organisation a time zone alone isn't enough: the user is asked for a city. For the
    // others the place named by the time zone will do.
    const isAsked = input.text("organizationId", 300) === "iskcon" && !readCity(input);
    if (!place || isAsked) return lack("location_required");
    const city = readCity(input) || place.name;
    // Asking comes before reading the status, so the first request is already answered with
    // "import_queued". Later requests don't restart the wait, because the first time asked is
    // kept.
    imports.ask(city);
    const status = imports.statusOf(city);
    if (status !== "published") return lack(`import_${status}`);
    const events = listObservances(month, place).map((observance) => describe(observance, language));
    return { events, providerDecision: published, place: place.name };
  });

  api.get("/ekadashi/import-status", async ({ input }): Promise<EkadashiImportStatus> => {
    // Reads without asking, so the app can poll this route without starting an import.
    return { status: imports.statusOf(readCity(input) || (findPlace(input)?.name ?? "")) };
  });

  api.get("/ekadashi/push-preferences", async ({ user }): Promise<EkadashiPushPreference> => {
    const sql = "SELECT preference FROM ekadashi_reminders WHERE user = ?";
    const saved = db.get<{ preference: string }>(sql, user.ID);
    return saved ? JSON.parse(saved.preference) : defaultPreference;
  });

  api.put("/ekadashi/push-preferences", async ({ user, input }): Promise<EkadashiPushPreference> => {
    const preference = readPreference(input);
    // The user is the primary key, so a second save replaces the whole row. Nothing is merged: the
    // request has to carry the complete settings.
    const sql = "INSERT OR REPLACE INTO ekadashi_reminders (user, preference) VALUES (?, ?)";
    db.run(sql, user.ID, JSON.stringify(preference));
    // Has to follow the write, because planning reads the settings back from the table. It also
    // drops the plan made from the old ones.
    planReminder(user.ID);
    return preference;
  });

  // Most profiles have a city or time zone; the others get the server's default.
  const placeOf = ({ city, country, timezone }: User) =>
    findPlace(new Input({ city, country, timezone })) ?? findZonePlace(core.settings.timeZone);
  // The assistant, the reminders and the events all name a fast through nameFast, so a greater
  // fast is called the same everywhere.
  core.knowledge.add("calendar", createCalendarSource(core, placeOf, nameFast));

  const planReminder = fastReminders(core, (preference) => findPlace(new Input(preference)), nameFast);
}

/** The app doesn't know this organisation and takes its name from here. */
const saraswatMath: EkadashiOrganization = {
  id: "sri_chaitanya_saraswat_math",
  name: "Sri Chaitanya Saraswat Math",
  description: "Sri Chaitanya Saraswat Math observance profile",
  source: "database",
  sourceUrl: "https://calendar.example/sri-chaitanya-saraswat-math",
};

/** The defaults. Without a place: the app knows the user's place better. */
const defaultPreference: EkadashiPushPreference = {
  enabled: false,
  fastStartReminder: true,
  paranaReminder: true,
  organizationId: "",
  city: "",
  country: "",
  timezone: "",
  useQuietHours: false,
  quietStartHour: 22,
  quietEndHour: 7,
};

const published = { mode: "db_imported", reason: "" };

/**
 * A calendar that can't be shown yet is a normal answer without events, not an error; the reason
 * tells the app what is lacking.
 */
const lack = (reason: string): EkadashiCalendarMonth => ({
  events: [],
  providerDecision: { mode: "db_missing", reason },
});

/**
 * Trimmed, so a city of spaces counts as none and the time zone decides.
 */
const readCity = (input: Input): string => input.text("city", 300).trim();

/**
 * The place whose sunrise counts. For a city that isn't on the map, the place after which its time zone is named.
 * Without either, fasts can't be computed.
 */
const findPlace = (input: Input): ZonePlace | undefined =>
  findCity(readCity(input), input.text("country", 300)) ?? findZonePlace(input.text("timezone", 300).trim());

/** The greater fasts (mahadvadashis) have their own names. */
const nameFast = ({ name, fast }: Observance, language: Language): string =>
  sayName(language, fast?.kind ? mahadvadashis[fast.kind] : name);

/**
 * A greater fast has its own name as the title and that of the ekadashi as the subtitle. For other
 * observances the two are equal and the subtitle stays empty.
 */
function describe(observance: Observance, language: Language): EkadashiCalendarEvent {
  const { date, eventType, name, rule, fast } = observance;
  const title = nameFast(observance, language);
  const defaultName = sayName(language, name);
  // Commemorations have no fast, so their three times become empty strings.
  const stamp = (time?: number) => (time ? new Date(time).toISOString() : "");
  return {
    eventId: `${date} ${name[0]}`,
    date,
    priority: fast ? 1 : eventType === "appearance" ? 2 : 3,
    title,
    subtitle: title === defaultName ? "" : defaultName,
    eventType,
    markerStyleKey: "",
    isEkadashi: eventType === "ekadashi",
    isMahadvadashi: eventType === "mahadvadashi",
    fastStartAt: stamp(fast?.start),
    paranaStartAt: stamp(fast?.paranaStart),
    paranaEndAt: stamp(fast?.paranaEnd),
    notes: sayName(language, fastRules[rule]),
    providerDecision: published,
  };
}

/**
 * The strict form matters to listObservances, which appends "-01" to the month and compares it
 * with the beginning of each date. "2027-01" passes; "2027-1" and "2027-13" are refused.
 */
function readMonth(input: Input): string {
  const month = input.text("month", 300);
  if (/^\d{4}-(0[1-9]|1[0-2])$/.test(month)) return month;
  throw wrongField("month");
}

/**
 * Takes over just the fields named here, so anything else in the request isn't stored. The place
 * isn't checked: settings whose city and time zone are both unknown are saved, but no reminder is
 * planned for them.
 */
function readPreference(input: Input): EkadashiPushPreference {
  return {
    enabled: input.flag("enabled"),
    fastStartReminder: input.flag("fastStartReminder"),
    paranaReminder: input.flag("paranaReminder"),
    organizationId: input.requiredText("organizationId", 300),
    city: input.text("city", 300),
    country: input.text("country", 300),
    timezone: input.text("timezone", 300),
    useQuietHours: input.flag("useQuietHours"),
    quietStartHour: readHour(input, "quietStartHour"),
    quietEndHour: readHour(input, "quietEndHour"),
  };
}

/**
 * The search for a calm hour calculates with whole hours on a 24-hour clock: an end of 7 makes 6
 * the last quiet hour, an end of 0 makes it 23. Midnight is therefore 0, and 24 is refused like
 * 7.5.
 */
function readHour(input: Input, field: string): number {
  const hour = input.requiredNumber(field);
  if (Number.isInteger(hour) && hour >= 0 && hour <= 23) return hour;
  throw new Refusal(400, "Please give whole hours from 0 to 23");
}
