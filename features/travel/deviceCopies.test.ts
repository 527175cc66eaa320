/*
 * Tests when a stored copy may replace a failed read and when it must not. Before each test, user
 * 1 reads "yatra 5" successfully, which stores "Vrindavan". The tests then make the next read fail
 * and check whether the copy is returned. The last table tests `yatraService` on top of this.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { changeSession } from "core/session/session";
import { dropCopies, readWithCopy } from "./deviceCopies";
import { yatraService } from "./yatraService";

const request = { method: "GET", path: "/yatra/5" };
const fail = (facts: { status?: number; code?: "ERR_NETWORK" }) => async () => {
  throw new ApiFailure({ ...facts, request });
};
const offline = fail({ code: "ERR_NETWORK" });
const signIn = (ID: number) => changeSession({ user: { ID } as never });

beforeEach(async () => {
  signIn(1);
  await readWithCopy("yatra 5", async () => "Vrindavan");
});
afterEach(() => jest.restoreAllMocks());

test("returns the stored copy for a month while offline or when the server fails", async () => {
  expect(await readWithCopy("yatra 5", offline)).toBe("Vrindavan");
  // None of these statuses is a refusal, so each round still finds the copy.
  for (const status of [401, 429, 502])
    expect(await readWithCopy("yatra 5", fail({ status }))).toBe("Vrindavan");
  const day = 24 * 3_600_000;
  const start = Date.now();
  // The lifetime is 30 days, so day 20 is within it and day 31 isn't. Reading the copy offline
  // doesn't renew its `savedAt`.
  const now = jest.spyOn(Date, "now").mockReturnValue(start + 20 * day);
  expect(await readWithCopy("yatra 5", offline)).toBe("Vrindavan");
  now.mockReturnValue(start + 31 * day);
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});

test("drops the copy when the server refuses the record or it has changed", async () => {
  await expect(readWithCopy("yatra 5", fail({ status: 404 }))).rejects.toThrow();
  // Proves that the 404 has deleted the copy and not just skipped it once.
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
  await readWithCopy("yatra 5", async () => "Mayapur");
  await dropCopies("yatra 5");
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});

test("never returns an outdated “not taking part”", async () => {
  await readWithCopy("participation 5", async () => "approved");
  // `null` isn't stored, but it does remove "approved", so neither is returned offline.
  await readWithCopy("participation 5", async () => null);
  await expect(readWithCopy("participation 5", offline)).rejects.toThrow();
});

test("copies are only readable by their own user", async () => {
  // The copy from `beforeEach` belongs to user 1.
  signIn(2);
  await expect(readWithCopy("yatra 5", offline)).rejects.toThrow();
});

test.each([
  [404, null],
  [401, undefined],
  [429, undefined],
  [500, undefined],
])("after a %i, the user's participation is %s", async (status, expected) => {
  jest.spyOn(apiClient, "get").mockImplementation(fail({ status }));
  // Turns a rejection into `undefined`, to tell it from `null`, which is a real answer.
  const reading = yatraService.getMyParticipation(5).catch(() => undefined);
  expect(await reading).toBe(expected);
});
