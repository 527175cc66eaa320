/*
 * Starts one server for the tests and drives a Progress built on its core directly, with finish
 * times given as fixed instants. Each helper call sets the player's zone, records one lost match
 * and returns the change in balance, so the expectations show what that match alone paid.
 */
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";
import { Progress } from "./progress";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("daily rewards are paid once, even if the player changes the time zone", () => {
  const progress = new Progress(server.core);
  const { user } = signIn(server, "grace");
  const result = { mode: "sabha", isWinner: false, correct: 0, gita: 5, score: 0, experience: 0 } as const;
  const play = (match: string, timezone: string, at: string) => {
    const before = progress.balance(user.ID);
    // The zone has to be noted before the match is added, because add derives the day from it. At
    // 15:00Z Kiritimati is fourteen hours ahead, so the day is already 6 January.
    server.core.accounts.noteZone(user.ID, timezone);
    progress.add(user, match, { ...result, finishedAt: Date.parse(at) });
    return progress.balance(user.ID) - before;
  };
  const [chest, gita] = [5, 15];
  // In all three zones it is 5 January.
  expect(play("a", "Europe/Moscow", "2027-01-05T12:00Z")).toBe(chest + gita);
  expect(play("b", "America/New_York", "2027-01-05T13:00Z")).toBe(0);
  expect(play("c", "Asia/Kolkata", "2027-01-05T14:00Z")).toBe(0);
  // In the east it is past midnight, and matches of the 5th don't count again.
  expect(play("d", "Pacific/Kiritimati", "2027-01-05T15:00Z")).toBe(chest + gita);
  expect(play("e", "Europe/Moscow", "2027-01-05T23:00Z")).toBe(0);
});
