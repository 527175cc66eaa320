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

test("attempts at once all last, and leave nothing behind", async () => {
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
  expect(await asyncStore.getItem(key)).toBeNull();
});

test("an attempt waits for half an hour, the last moment included", async () => {
  const clock = jest.spyOn(Date, "now").mockReturnValue(0);
  await rememberPendingSocialAuthState("vk", "login", "a");
  clock.mockReturnValue(1_800_000);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("a");
  clock.mockReturnValue(1_800_001);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("");
  expect(await asyncStore.getItem(key)).toBeNull();
});

test.each([
  "[1]",
  "null",
  '{"login:vk":{"provider":"telegram","flow":"login","state":"a","updatedAt":9e15}}',
  '{"login:vk":{"provider":"vk","flow":"login","state":"a"}}',
])("%s holds no attempt", async (text) => {
  await asyncStore.setItem(key, text);
  expect(await getPendingSocialAuthState("vk", "login")).toBe("");
});

test("what one person began doesn't link an account to the next", async () => {
  changeSession({ user: { ID: 1 } });
  await rememberPendingSocialAuthState("vk", "link", "a");
  changeSession({ user: { ID: 2 } });
  expect(await getPendingSocialAuthState("vk", "link")).toBe("");
  changeSession({ user: { ID: 1 } });
  expect(await getPendingSocialAuthState("vk", "link")).toBe("a");
});

test("whoever comes back into a new start of the app is still on the same visit", async () => {
  const visit = getVisit();
  await rememberPendingSocialAuthState("vk", "login", "a");
  continueVisit("of a new start");
  await continuePendingVisit("telegram", "login");
  expect(getVisit()).toBe("of a new start");
  await continuePendingVisit("vk", "login");
  expect(getVisit()).toBe(visit);
});
