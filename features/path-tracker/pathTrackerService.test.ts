/*
 * Checks the daily path service with the API client's get and post replaced by spies, while stored
 * values are read and written directly through asyncStore. The tests cover the order of queued
 * actions, concurrent flushes, a change of user, the stale day, unreadable storage and null lists.
 * Each test signs in with a new user id, so it doesn't see what an earlier one stored.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { i18n } from "core/language/i18n";
import { log } from "core/log";
import * as session from "core/session/session";
import { asyncStore } from "platform/asyncStore";
import { pathTrackerService as path } from "./pathTrackerService";

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
/**
 * A request without any answer, in contrast to the next one, where the server answers with 409.
 */
const offline = new ApiFailure({ code: "ERR_NETWORK", request: { method: "GET", path: "/" } });
const refused = new ApiFailure({ status: 409, request: { method: "POST", path: "/" } });
const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const today = { date: "5 января", hasCheckin: true, hasReflection: false, state: {} };

let me = 100;
const signIn = (ID: number) =>
  jest
    .spyOn(session, "getSession")
    .mockReturnValue({ user: { ID } } as ReturnType<typeof session.getSession>);
/**
 * Reads the raw JSON under the current test's user, such as path_tracker_pending_queue@101 in the
 * first test.
 */
const stored = async (name: string) => {
  const text = await asyncStore.getItem(`path_tracker_${name}@${me}`);
  return text && JSON.parse(text);
};
const complete = (stepId: number) => ({ type: "complete", payload: { stepId } });
/**
 * Keeps only the last segment of each path, so "/path-tracker/complete" becomes "complete".
 */
const sent = () => post.mock.calls.map(([path, body]) => [path.split("/").at(-1), body]);
const reflection = { stepId: 1, resultMood: "better", reflectionText: "Тихо" } as const;

beforeEach(() => {
  signIn(++me); // without stored data
  jest.spyOn(log, "failure").mockReturnValue();
  post.mockReset().mockResolvedValue(answer({}));
  get.mockReset().mockResolvedValue(answer(today));
});

test("offline actions are sent in order before the day is fetched", async () => {
  post.mockRejectedValue(offline);
  await path.completeStep(1);
  await i18n.changeLanguage("hi");
  const { reply } = await path.reflectStep(reflection);
  expect(reply).toBe("स्थानीय रूप से सहेजा गया, अगली कनेक्शन पर भेजेंगे।");
  expect(await stored("pending_queue")).toEqual([complete(1), { type: "reflect", payload: reflection }]);

  post.mockReset().mockResolvedValue(answer({}));
  // The check runs at the moment the day is requested, when both posts must already have happened.
  // No day is cached yet, so a failed check makes getToday reject.
  get.mockImplementation(async () => {
    expect(post).toHaveBeenCalledTimes(2);
    return answer(today);
  });
  expect(await path.getToday()).toEqual(today);
  expect(sent()).toEqual([
    ["complete", { stepId: 1 }],
    ["reflect", reflection],
  ]);
  expect(await stored("pending_queue")).toEqual([]);
});

test("rejected actions stay queued, new ones aren't lost, and nothing is sent twice", async () => {
  post.mockRejectedValue(offline);
  for (const step of [1, 2, 2]) await path.completeStep(step);
  post.mockReset().mockImplementation(async (_, body) => {
    const { stepId } = body as { stepId: number };
    // On the first post for step 2, step 3 is completed in the middle of the run. Its own post is
    // refused, so it joins the queue while the queue is being sent.
    if (stepId === 2 && sent().length === 2) await path.completeStep(3);
    if (stepId !== 2) throw refused;
    return answer({});
  });
  await Promise.all([path.getToday(), path.getToday()]);
  // Both calls share one run: 1 is refused, the first 2 triggers 3, and the second 2 succeeds. The
  // run keeps to the list it read at the start, so 3 isn't sent again.
  expect(sent().map(([, body]) => body)).toEqual([1, 2, 3, 2].map((stepId) => ({ stepId })));
  expect(await stored("pending_queue")).toEqual([complete(1), complete(3)]);
});

test("a user's queued actions and cached day aren't used for another user", async () => {
  await path.getToday();
  post.mockRejectedValue(offline);
  await path.completeStep(1);
  await path.completeStep(2);
  post.mockReset().mockImplementation(async () => {
    // The session changes but "me" doesn't, so the stored queue below is still the first user's.
    // The running post completes and its action is removed, then the loop stops before step 2.
    signIn(me + 1000); // while the first request is running
    return answer({});
  });
  await path.getToday();
  expect(sent()).toHaveLength(1);
  expect(await stored("pending_queue")).toEqual([complete(2)]);
  get.mockRejectedValue(offline);
  // The second user has no cached day, so the failure itself comes through.
  await expect(path.getToday()).rejects.toBe(offline);
});

test("returns the last known day while offline, marked as stale", async () => {
  await path.getToday();
  get.mockRejectedValue(offline);
  expect(await path.getToday()).toEqual({ ...today, isStale: true });
  // Only the returned copy carries the mark.
  expect(await stored("today_cache")).toEqual(today);
});

test("invalid or full storage doesn't affect the server's response", async () => {
  for (const text of ["", "null", "undefined", "{}", "[{"]) {
    await asyncStore.setItem(`path_tracker_pending_queue@${me}`, text);
    // "{}" would parse as a cached day, so unreadable text takes its place and the offline read
    // below has to reject.
    await asyncStore.setItem(`path_tracker_today_cache@${me}`, text === "{}" ? "[{" : text);
    expect(await path.getToday()).toEqual(today);
    await asyncStore.setItem(`path_tracker_today_cache@${me}`, text === "{}" ? "[{" : text);
    get.mockRejectedValueOnce(offline);
    await expect(path.getToday()).rejects.toBe(offline);
    post.mockRejectedValueOnce(refused);
    await path.completeStep(1);
    expect(await stored("pending_queue")).toEqual([complete(1)]);
  }
  await asyncStore.removeItem(`path_tracker_pending_queue@${me}`);
  // Fails just one write. The queue is empty and needs none, so it hits the caching of the day.
  jest.spyOn(asyncStore, "setItem").mockRejectedValueOnce(new Error("Storage is full"));
  expect(await path.getToday()).toEqual(today);
});

test("opening a section doesn't fail if it can't be counted", async () => {
  post.mockRejectedValue(offline);
  expect(await path.markUnlockOpened("news")).toEqual({ ok: false });
});

test("lists that the server sends as null are empty", async () => {
  get.mockResolvedValueOnce(answer({ ...today, step: { stepId: 1, instructions: null } }));
  expect((await path.getToday()).step?.instructions).toEqual([]);
  get.mockResolvedValueOnce(answer({ days: null }));
  expect((await path.getWeeklySummary()).days).toEqual([]);
});
