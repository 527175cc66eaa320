/*
 * Checks how pending attempts are stored, expire and are removed, and which user can read them.
 * The tests write through the module's own functions and look into the store by key to see what is
 * left. Session and store outlast a test, so each one starts signed out and with both keys
 * removed.
 */
import { changeSession } from "core/session/session";
import { continueVisit, getVisit } from "core/session/visit";
import { asyncStore } from "platform/asyncStore";
import {
  clearPendingSocialAuthState,
  continuePendingVisit,
  getPendingSocialAuthState,
  rememberPendingSocialAuthState,
} from "./pendingSocialAuth";

const key = "@selvara/pending-social-auth";

beforeEach(async () => {
  jest.restoreAllMocks();
  changeSession({ user: undefined });
  await asyncStore.multiRemove([key, `${key}@1`]);
});

test("stores attempts that start at once, and removes them without a trace", async () => {
  // Each update must build on the one before: if all read the same old entries, the last write
  // would erase the others. The blank state is ignored and doesn't replace "a".
  await Promise.all([
    rememberPendingSocialAuthState("vk", "login", " a "),
    rememberPendingSocialAuthState("telegram", "login", "b"),
    rememberPendingSocialAuthState("vk", "link", "c"),
    rememberPendingSocialAuthState("vk", "login", "  "),
  ]);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("a");
  expect(await getPendingSocialAuthState("telegram", "login")).toBe("b");
  await Promise.all([
    clearPendingSocialAuthState("vk", "login"),
    clearPendingSocialAuthState("telegram", "login"),
  ]);
  expect(await getPendingSocialAuthState("vk", "link")).toBe("c");
  await clearPendingSocialAuthState("vk", "link");
  // Removing the last entry removes the key itself, rather than leaving "{}" behind.
  expect(await asyncStore.getItem(key)).toBeNull();
});

test("an attempt is valid for exactly half an hour", async () => {
  const clock = jest.spyOn(Date, "now").mockReturnValue(0);
  await rememberPendingSocialAuthState("vk", "login", "a");
  clock.mockReturnValue(1_800_000);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("a");
  // The limit of 30 * 60,000 = 1,800,000 ms is itself still valid. One millisecond later the read
  // returns "" and also deletes the entry.
  clock.mockReturnValue(1_800_001);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("");
  expect(await asyncStore.getItem(key)).toBeNull();
});

// The first two aren't objects with entries. In the third the provider contradicts the key, and in
// the fourth updatedAt is missing, so its age is NaN, which is never within the limit.
test.each([
  "[1]",
  "null",
  '{"login:vk":{"provider":"telegram","flow":"login","state":"a","updatedAt":9e15}}',
  '{"login:vk":{"provider":"vk","flow":"login","state":"a"}}',
])("%s contains no attempt", async (text) => {
  await asyncStore.setItem(key, text);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("");
});

test("an attempt started by one user doesn't link an account for the next", async () => {
  changeSession({ user: { ID: 1 } });
  await rememberPendingSocialAuthState("vk", "link", "a");
  changeSession({ user: { ID: 2 } });
  // User 2 reads under another key, so the attempt is neither found nor deleted, and user 1 gets
  // it back below.
  expect(await getPendingSocialAuthState("vk", "link")).toBe("");
  changeSession({ user: { ID: 1 } });
  expect(await getPendingSocialAuthState("vk", "link")).toBe("a");
});

test("returning to a restarted app continues the visit", async () => {
  const visit = getVisit();
  await rememberPendingSocialAuthState("vk", "login", "a");
  continueVisit("of a new start");
  // No Telegram attempt is stored, so the current visit stays.
  await continuePendingVisit("telegram", "login");
  expect(getVisit()).toBe("of a new start");
  await continuePendingVisit("vk", "login");
  expect(getVisit()).toBe(visit);
});
