import { readdirSync } from "node:fs";
import { startServer } from "./index";
import { type Attack, Intruder } from "./testing/intruder";

const nested = JSON.parse(`${'{"a":'.repeat(3000)}1${"}".repeat(3000)}`);
const longText = Array.from({ length: 5000 }, (_, index) => `word${index}`).join(" ");

/** The text passes for a name, a day and a time. */
const usual = {
  text: "1990-05-01T10:00",
  path: "/uploads/portrait-vera.png",
  number: 1,
  id: 1,
  flag: true,
  record: { a: 1 },
};
const attacks: Attack[] = [
  { ...usual, text: "1990-05-01T\ud83d", record: { a: "\ud83d" } },
  { ...usual, text: "' OR 1=1; --%_*", number: 1e300, record: nested },
  { ...usual, text: longText, number: -0.5 },
  { ...usual, text: "a\0b", id: 2 ** 53, flag: "yes" },
  { text: {}, path: [], number: "x", record: null, id: {} },
];

test("no stranger breaks the server, reads what is private or changes it", async () => {
  const server = await startServer({ sfuUrl: "wss://media.test", sfuKey: "key", sfuSecret: "secret" });
  const { core, routes } = server;
  const readSecrets = () => core.secrets.map((sql) => core.db.all<Record<string, unknown>>(sql));
  const listFiles = () => readdirSync(core.uploads.folder);
  const [secrets, files] = [readSecrets(), listFiles()];
  const ids = [...new Set(secrets.flatMap(([first]) => first?.id ?? []))];

  const faults = new Set<string>();
  const answers = new Map<string, string>();
  let start = process.cpuUsage();
  const intruder = new Intruder(server, (route, status, body) => {
    if (status >= 500) faults.add(`${route} answers ${status}`);
    if (process.cpuUsage(start).user > 2_000_000) faults.add(`${route} keeps everybody waiting`);
    start = process.cpuUsage();
    answers.set(body, route);
  });
  for (const { method, url, config } of routes) {
    const name = [method].flat().find((name) => name !== "HEAD" && name !== "OPTIONS");
    if (!name || config?.endless) continue;
    const status = await intruder.try(name, url, [...ids.map((id) => ({ ...usual, id })), ...attacks]);
    const isOpen = config?.open || !url.startsWith("/api/");
    if (status !== 401 && !isOpen) faults.add(`${name} ${url} answers people who are not signed in`);
  }

  const left = readSecrets().map((rows) => new Set(rows.map((row) => JSON.stringify(row))));
  for (const [index, rows] of secrets.entries()) {
    if (!rows[0]?.id) faults.add(`The demo community has no example of ${core.secrets[index]}`);
    const changed = rows.filter((row) => !left[index]?.has(JSON.stringify(row)));
    if (changed.length > 0) faults.add(`Changed: ${JSON.stringify(changed)} of ${core.secrets[index]}`);
    for (const value of new Set(rows.flatMap((row) => Object.values(row)))) {
      if (typeof value !== "string" || value.length < 10) continue;
      const written = JSON.stringify(value).slice(1, -1);
      const [, route] = [...answers].find(([answer]) => answer.includes(written)) ?? [];
      if (route) faults.add(`${route} tells what is private: ${core.secrets[index]}`);
    }
  }
  const filesLeft = new Set(listFiles());
  for (const file of files) if (!filesLeft.has(file)) faults.add(`Lost: ${file}`);
  await server.close();
  expect([...faults]).toEqual([]);
}, 120_000);
