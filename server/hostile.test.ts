/*
 * Calls the server's routes as a stranger with odd and ill-typed values, then compares tables and
 * uploaded files with copies taken before the first call. Each problem is added to `faults`
 * instead of ending the test, so one run can report several. The comparison needs demo rows,
 * because an empty table can't show that something was changed. Tables come from the database
 * schema and routes from the server, so new ones are covered without a change here.
 */
import { readdirSync } from "node:fs";
import { startServer } from "./index";
import { type Attack, Intruder } from "./testing/intruder";

/**
 * An object nested 3000 levels deep, for code that walks its input recursively.
 */
const nested = JSON.parse(`${'{"a":'.repeat(3000)}1${"}".repeat(3000)}`);
/**
 * About 44,000 characters, with no word occurring twice.
 */
const longText = Array.from({ length: 5000 }, (_, index) => `word${index}`).join(" ");

/** Texts that are valid as a name, date, time or description. */
const defaultTexts = ["1990-05-01T10:00", "Half an hour of reading, every evening at seven"];
const defaults = {
  text: defaultTexts[0],
  path: "/uploads/portrait-vera.png",
  number: 1,
  id: 1,
  flag: true,
  record: { a: 1 },
};
/**
 * The first has half of a surrogate pair, which isn't valid Unicode on its own. 2 ** 53 is the
 * first whole number past the range in which JavaScript tells neighbours apart. The last gives
 * values of the wrong type and leaves `flag` out.
 */
const attacks: Attack[] = [
  { ...defaults, text: "1990-05-01T\ud83d", record: { a: "\ud83d" } },
  { ...defaults, text: "' OR 1=1; --%_*", number: 1e300, record: nested },
  { ...defaults, text: longText, number: -0.5 },
  { ...defaults, text: "a\0b", id: 2 ** 53, flag: "yes" },
  { text: {}, path: [], number: "x", record: null, id: {} },
];

/** Counters that any user may increase by viewing or rating. */
const counts = ["views", "shares", "clicks", "ratings", "reviewsCount"];
/** Tables that stay empty until users sign in, vote, play or buy. All others need an example in the demo community. */
const emptyAtFirst = `
  sessions, token_pairs, deleted_tokens, push_tokens, identities, vk_attempts, telegram_attempts, sign_ups,
  deletion_requests, uploads, expected_uploads, transcriptions, room_removals, room_invites, friendship_rings,
  call_reports, question_votes, product_favorites, live_guests, preacher_reminders, dismissed_prompts, portal_layouts,
  hidden_services, ekadashi_imports, ekadashi_reminders, ad_rooms, ad_reports, exam_answers, zevo_gifts, zevo_matches,
  zevo_match_players, zevo_queue, release_events, told_parts, last_plan, waiter_calls, call_signals`
  .split(",")
  .map((name) => name.trim());

test("a stranger can't crash the server, read private data or change other users' records", async () => {
  const server = await startServer({ sfuUrl: "wss://media.test", sfuKey: "key", sfuSecret: "secret" });
  const { core, routes } = server;
  const { db, secrets } = core;
  const listFiles = () => readdirSync(core.uploads.folder);
  const tables = db
    .all<{ name: string }>("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .map(({ name }) => name);
  const readRows = (table: string) => db.all<Record<string, unknown>>(`SELECT * FROM "${table}"`);
  // Leaves the counters out, so a row whose views went from 3 to 4 still counts as unchanged.
  const write = (row: object) =>
    JSON.stringify(row, (name, value) => (counts.includes(name) ? undefined : value));
  const before = tables.map((table) => ({ table, rows: readRows(table) }));
  // `secrets` holds SQL queries. Their results are read now and looked for in the answers later.
  const texts = secrets.map((sql) => ({ sql, rows: db.all<Record<string, unknown>>(sql) }));
  const files = listFiles();
  // One id per table or query is enough, taken from its first row. Empty results and rows without
  // an id add nothing.
  const ids = [...new Set([...before, ...texts].flatMap(({ rows: [first] }) => first?.id ?? []))];

  const faults = new Set<string>();
  const answers = new Map<string, string>();
  let start = process.cpuUsage();
  const intruder = new Intruder(server, (route, status, body) => {
    if (status >= 500) faults.add(`${route} responds with ${status}`);
    // `cpuUsage` counts microseconds, so this is 2 s of computing since the previous answer. Time
    // spent waiting isn't included.
    if (process.cpuUsage(start).user > 2_000_000) faults.add(`${route} blocks the server for more than 2 s`);
    start = process.cpuUsage();
    answers.set(body, route);
  });
  // Pairs each id with both texts: 30 ids make 60 attacks for each route.
  const defaultAttacks = ids.flatMap((id) =>
    defaultTexts.map((text) => ({ ...defaults, id, text, fits: true })),
  );
  for (const { method, url, config } of routes) {
    // A route may have one method or a list. The first that isn't HEAD or OPTIONS is tried, and a
    // route without one is skipped.
    const name = [method].flat().find((name) => name !== "HEAD" && name !== "OPTIONS");
    if (!name || config?.endless) continue;
    const status = await intruder.try(name, url, [...defaultAttacks, ...attacks]);
    // Under /api/ a route must answer 401 unless it is marked as open.
    const isOpen = config?.open || !url.startsWith("/api/");
    if (status !== 401 && !isOpen) faults.add(`${name} ${url} answers without a sign-in`);
  }

  for (const { table, rows } of before) {
    const left = new Set(readRows(table).map(write));
    // Finds the first old row that no longer exists in the same form. Rows that were added don't
    // matter here.
    const changed = rows.map(write).find((row) => !left.has(row));
    if (changed)
      faults.add(`A stranger can change or delete rows of ${table}, compare the owner first: ${changed}`);
    if (rows.length === 0 && !emptyAtFirst.includes(table))
      faults.add(
        `Add an example of ${table} to the demo community (core.demo), so that this test can guard it`,
      );
  }
  for (const { sql, rows } of texts) {
    if (!rows[0]?.id) faults.add(`The demo community has no example of ${sql}`);
    for (const value of new Set(rows.flatMap((row) => Object.values(row)))) {
      // Short values could turn up in an answer by chance.
      if (typeof value !== "string" || value.length < 10) continue;
      // Answers are JSON, where a quote inside a text is written as \", so the value is escaped in
      // the same way before the search. The slice removes the outer quotes.
      const written = JSON.stringify(value).slice(1, -1);
      const [, route] = [...answers].find(([answer]) => answer.includes(written)) ?? [];
      if (route) faults.add(`${route} reveals private data: ${sql}`);
    }
  }
  const filesLeft = new Set(listFiles());
  for (const file of files) if (!filesLeft.has(file)) faults.add(`A stranger deleted the file ${file}`);
  await server.close();
  // Comparing with an empty list prints the faults when the test fails. The test may take two
  // minutes.
  expect([...faults]).toEqual([]);
}, 120_000);
