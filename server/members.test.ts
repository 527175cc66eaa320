import { isStaff } from "core/session/user";
import { type RunningServer, startServer } from "./index";
import { visit } from "./testing/visitor";

let server: RunningServer;
beforeEach(async () => {
  server = await startServer({ sfuUrl: "wss://media.test", sfuKey: "key", sfuSecret: "secret" });
});
afterEach(() => server.close());

const listMembers = () =>
  server.core.db.all<{ id: number }>("SELECT id FROM users").map(({ id }) => server.core.accounts.get(id));

function arrive() {
  const { accounts, sessions } = server.core;
  const { ID } = accounts.create({ karmicName: "Boris", isProfileComplete: true });
  return { ID, ...visit(server, sessions.open(ID, "").accessToken) };
}

/** The responses to a new user from all GET routes. */
async function readAll({ get }: ReturnType<typeof arrive>) {
  const found = new Map<string, { status: number; text: string }>();
  for (const { method, url, config } of server.routes) {
    const path = url.replace("/api", "").replace(/:\w+/g, "1");
    if (method !== "GET" || !url.startsWith("/api/") || config?.endless) continue;
    const { status, body } = await get(path);
    found.set(path, { status, text: JSON.stringify(body) });
  }
  return found;
}

test("every list can still be read after all users in it have deleted their accounts", async () => {
  const newcomer = arrive();
  const before = await readAll(newcomer);
  for (const { ID } of listMembers())
    if (ID !== newcomer.ID) {
      const { accessToken } = server.core.sessions.open(ID, "");
      expect((await visit(server, accessToken).call("DELETE", "/account")).status).toBe(200);
    }
  const after = await readAll(newcomer);
  const isBroken = (path: string, { status }: { status: number }) =>
    status >= 500 || (status >= 400 && before.get(path)?.status === 200 && !path.includes("/1"));
  expect([...after].flatMap(([path, answer]) => (isBroken(path, answer) ? [path, answer] : []))).toEqual([]);
}, 60_000);

/** Content that stays readable without its author, and files, which are deleted with the record that names them. */
const staysWithoutAuthor = [
  "uploads.owner",
  "room_messages.sender",
  "yatras.organizer",
  "lives.author",
  "channel_posts.author",
  "post_comments.author",
];

test("a user's data is deleted with their account", () => {
  const { db } = server.core;
  const loose = listTables().flatMap(({ name, owners }) =>
    db
      .all<{ name: string }>(`PRAGMA table_info("${name}")`)
      .map((column) => column.name)
      .filter((column) => /^(user(Id)?|owner|author|creator|sender|organizer|host|buyer)$/.test(column))
      .filter((column) => !owners.includes(column) && !staysWithoutAuthor.includes(`${name}.${column}`))
      .map((column) => `${name}.${column} needs "REFERENCES users ON DELETE CASCADE"`),
  );
  expect(loose).toEqual([]);
});

test("a user doesn't get any text by users they have blocked", async () => {
  const { db } = server.core;
  const others = listMembers().filter((member) => !isStaff(member));
  const words = findWords(others.map(({ ID }) => ID));
  const listFound = async (reader: ReturnType<typeof arrive>) =>
    [...(await readAll(reader))].flatMap(([path, { text }]) => {
      const word = words.find((word) => text.includes(word));
      return word ? [`${path} shows the words of a blocked user, filter it by maySee: ${word}`] : [];
    });
  expect((await listFound(arrive())).length).toBeGreaterThan(15);

  const wary = arrive();
  for (const { ID } of others) db.insert("blocks", { user: wary.ID, blocked: ID });
  expect(await listFound(wary)).toEqual([]);
}, 60_000);

/** All tables, with the columns that refer to users. */
function listTables() {
  const { db } = server.core;
  return db.all<{ name: string }>("SELECT name FROM sqlite_master WHERE type = 'table'").map(({ name }) => {
    const keys = db.all<{ table: string; from: string }>(`PRAGMA foreign_key_list("${name}")`);
    return { name, owners: keys.filter(({ table }) => table === "users").map(({ from }) => from) };
  });
}

/** Longer sentences that appear only in records of these users. */
function findWords(people: number[]): string[] {
  const { db } = server.core;
  const [theirs, others] = [new Set<string>(), new Set<string>()];
  for (const { name, owners } of listTables()) {
    for (const row of db.all<Record<string, unknown>>(`SELECT * FROM "${name}"`)) {
      const isTheirs = owners.length > 0 && owners.every((owner) => people.includes(row[owner] as number));
      // Splits JSON too, so that its texts are compared one by one.
      const texts = Object.values(row).flatMap((text) =>
        typeof text === "string" ? text.split(/["\\\n]/) : [],
      );
      for (const text of texts)
        if (text.length > 30 && text.includes(" ")) (isTheirs ? theirs : others).add(text);
    }
  }
  return [...theirs].filter((text) => !others.has(text));
}
