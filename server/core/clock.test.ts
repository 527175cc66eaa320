/*
 * Tests how planned work, transactions and pushes fit together when something fails or the server
 * restarts. The first three tests share one running server, whose clock stays advanced and whose
 * records remain, so they count only what they caused themselves. The last one starts two servers
 * of its own, one after the other, on the same data directory.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());
// Also runs after a failed test, or the faked `exec` would keep breaking commits on the shared
// server.
afterEach(() => jest.restoreAllMocks());

const minute = 60_000;

test("scheduled work that fails is rolled back and retried until it succeeds", () => {
  const { clock, db, pushes } = server.core;
  const { user } = signIn(server, "vera");
  const log = jest.spyOn(console, "error").mockImplementation();
  db.exec("CREATE TABLE deeds (name TEXT)");
  let isDiskFull = true;
  clock.plan(clock.now() + minute, () => {
    db.insert("deeds", { name: "published" });
    pushes.send(user.ID, { notification: { title: "News", body: "" }, data: { type: "wallet_activated" } });
    if (isDiskFull) throw new Error("The disk is full");
  });
  const sent = () => pushes.sent.filter(({ notification }) => notification.title === "News");
  const look = () => [db.all("SELECT * FROM deeds").length, sent().length];

  // The failure is caught before `advance` returns, so nothing is awaited. The work fails at
  // minute 1, again at minute 2 after a pause of 1 minute, and succeeds at minute 4 after a pause
  // of 2.
  clock.advance(minute);
  clock.advance(minute);
  expect([log.mock.calls.length, look()]).toEqual([2, [0, 0]]);
  isDiskFull = false;
  clock.advance(2 * minute);
  clock.advance(60 * minute);
  expect([log.mock.calls.length, look()]).toEqual([2, [1, 1]]);
});

test("a message that couldn't be stored isn't delivered, and can be sent again", async () => {
  const { db, pushes } = server.core;
  const [vera, arjun] = [signIn(server, "vera"), signIn(server, "arjun")];
  const send = () => vera.post("/messages", { recipientId: arjun.user.ID, content: "Hari!" });
  const told = () => pushes.sent.filter(({ user }) => user === arjun.user.ID).length;
  pushes.clear();

  const exec = db.exec.bind(db);
  jest.spyOn(console, "error").mockImplementation();
  jest.spyOn(db, "exec").mockImplementation((sql) => {
    // Only the outermost transaction sends COMMIT. The ROLLBACK that follows still reaches the
    // real `exec`; otherwise the transaction would stay open and the second attempt couldn't
    // begin.
    if (sql === "COMMIT") throw new Error("The disk is full");
    exec(sql);
  });
  expect([(await send()).status, told()]).toEqual([500, 0]);
  jest.restoreAllMocks();
  expect([(await send()).status, told()]).toEqual([200, 1]);
});

test("work scheduled by a failed transaction never runs", () => {
  const { clock, db } = server.core;
  const settle = jest.fn();
  const plan = () => clock.plan(clock.now() + minute, settle);
  const fail = () => {
    plan();
    throw new Error("No money");
  };
  db.transact(() => {
    // The inner failure drops its own plan, while the outer transaction goes on and commits the
    // other.
    expect(() => db.transact(fail)).toThrow("No money");
    plan();
  });
  clock.advance(minute);
  expect(settle).toHaveBeenCalledTimes(1);
});

test("notifications that were due during downtime are sent after the restart", async () => {
  const dataDir = mkdtempSync(path.join(tmpdir(), "selvara-test-"));
  const before = await startServer({ dataDir });
  const grace = signIn(before, "grace");
  const { clock } = before.core;
  clock.advance(0);
  // Both reminders fall due at this moment, 15 and 10 minutes before the two events. The first
  // server has to be closed before it comes.
  const due = clock.now() + 300;
  const startTime = clock.stamp(due + 15 * minute);
  await grace.post("/rooms", { name: "Gita", startTime });
  const author = signIn(before, "arjun");
  const { ID } = (await author.post("/channels", { title: "Kirtan", isPublic: true })).body;
  await grace.post(`/channels/${ID}/follow`);
  const scheduledAt = clock.stamp(due + 10 * minute);
  await author.post(`/channels/${ID}/live`, { title: "Kirtan", scheduledAt });
  await before.close();

  // The new server's clock starts at the real time, so advancing the old one wouldn't help.
  await wait(due - Date.now());
  const after = await startServer({ dataDir });
  const told = () =>
    after.core.pushes.sent.flatMap(({ user, notification }) =>
      user === grace.user.ID ? notification.body : [],
    );
  after.core.clock.advance(minute);
  after.core.clock.advance(minute);
  expect(told()).toEqual(["The reading begins in 15 minutes", "Kirtan begins in 10 minutes"]);
  await after.close();
  rmSync(dataDir, { recursive: true });
});
