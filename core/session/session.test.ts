/*
 * Tests the session together with its tokens, storage, push registration and server sign-outs,
 * mostly through real modules with a mocked `fetch` or service method. Before each test, Vera is
 * signed in afresh, and the tests then replace, lose or delete her account. Many of them hold back
 * a response or start work without awaiting it, because the order of sign-ins, sign-outs and late
 * answers is what matters. The session state and the stores outlast a test, so the setup has to
 * reset them.
 */
import { accountService } from "core/account/accountService";
import { apiClient } from "core/api/apiClient";
import { UserError } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { readContactsSnapshot, writeContactsSnapshot } from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { readFromEither, writeToBoth, writeToFastStore } from "core/storage/bothStores";
import { fastStore, fastStoreGetString } from "core/storage/fastStore";
import { asyncStore } from "platform/asyncStore";
import { registerDevice, syncPushToken } from "./pushToken";
import {
  changeSession,
  deleteAccount,
  getSession,
  keepNewAccount,
  loadUserProfile,
  login,
  logout,
  restoreSession,
  setActiveMath,
  updateUserProfile,
} from "./session";
import { isChangedElsewhere, readStoredUserId } from "./storedAccount";
import { accountDeleted, clearAuthTokens, getAccessToken, refreshAuthTokens } from "./tokens";
import type { User } from "./user";

const vera = { ID: 1, email: "vera@selvara.local", latitude: 55.7 };
const arjun = { ID: 2, email: "arjun@selvara.local" };

/** Delays a response until `arrive` is called. */
function hold<Answer>(answer: Answer) {
  let arrive = () => {};
  const promise = new Promise<Answer>((resolve) => {
    arrive = () => resolve(answer);
  });
  return { promise, arrive };
}

/**
 * Gives background work, such as the requests of a sign-out, time to run.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 10));

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(log, "info").mockReturnValue();
  // Unconfirmed sign-outs of an earlier test would be retried by `syncPushToken` and add requests
  // to the counts.
  fastStore.remove("farewells");
  global.fetch = jest.fn(async () => new Response("{}"));
  await logout();
  await login(vera, "token of Vera");
});

test("a profile response after a sign-out, or for another user, is ignored", async () => {
  const late = hold([{ ...vera, city: "Moscow" } as Contact]);
  jest.spyOn(contactService, "getContacts").mockReturnValue(late.promise);

  // Remembers Vera as the user before the first `await`, so the response belongs to her although
  // it arrives after the sign-out.
  const loading = loadUserProfile();
  await logout();
  late.arrive();
  await loading;
  expect(getSession().user).toBeUndefined();
  expect(await readFromEither("user")).toBeUndefined();

  await login(vera, "token of Vera");
  // The response is already there this time, but `login` changes the user before its own first
  // `await`, so the profile code resumes with Arjun signed in.
  const loadingAgain = loadUserProfile();
  await login(arjun, "token of Arjun");
  await loadingAgain;
  expect(getSession().user).toEqual(arjun);
  expect(await readFromEither("user")).toBe(JSON.stringify(arjun));
});

test("signing out doesn't wait for the server, and doesn't affect the next user", async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  // Without a refresh token or session id, no request to `/auth/logout` would be sent; likewise,
  // the push token below leads to the unregister request.
  await login(vera, { accessToken: "token of Vera", refreshToken: "r1" });
  await asyncStore.setItem("pushToken", "push");
  const lost = new Error("The connection is lost");
  // Collects a function for each request that makes it fail, so the requests hang until the test
  // ends them.
  const ends: (() => void)[] = [];
  global.fetch = jest.fn(() => new Promise<never>((_, reject) => ends.push(() => reject(lost))));

  // The first call clears the user before it awaits anything, so the second finds nobody to sign
  // out. That is why two requests are expected below, not four.
  await Promise.all([logout(), logout()]);
  expect([getSession().user, await getAccessToken()]).toEqual([undefined, undefined]);
  await login(arjun, "token of Arjun");
  await wait();
  const sent = jest.mocked(fetch).mock.calls.map(([address, request]) => [address, request?.headers]);
  // The header is built from the tokens read at the sign-out, not from Arjun's, which are stored
  // by now.
  const asVera = expect.objectContaining({ authorization: "Bearer token of Vera" });
  expect(sent).toEqual([
    [expect.stringContaining("/push-tokens/unregister"), asVera],
    [expect.stringContaining("/auth/logout"), asVera],
  ]);

  const register = jest.spyOn(contactService, "registerPushToken").mockResolvedValue();
  // The registration has to wait: an unregister request that arrives after it would remove the
  // same device token again.
  const registering = registerDevice("push");
  await wait();
  expect(register).not.toHaveBeenCalled();
  // Failed requests also end the wait; otherwise, being offline would block the registration for
  // good.
  for (const end of ends) end();
  await registering;
  expect(register).toHaveBeenCalled();
  expect([getSession().user, await getAccessToken()]).toEqual([arjun, "token of Arjun"]);
});

test("a sign-out while offline is sent later, and the current user's push token is registered again", async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const register = jest.spyOn(contactService, "registerPushToken").mockResolvedValue();
  const readSent = () =>
    jest.mocked(fetch).mock.calls.map(([, request]) => JSON.parse(String(request?.body)));
  await login(vera, { accessToken: "token of Vera", refreshToken: "r1", accessTokenExpiresAt: "soon" });
  await asyncStore.setItem("pushToken", "push");
  global.fetch = jest.fn().mockRejectedValue(new TypeError("Failed to fetch"));
  await logout();
  await login(arjun, "token of Arjun");
  // The sign-out has deleted the push token from the storage. Arjun gets the same one, as on a
  // shared device.
  await asyncStore.setItem("pushToken", "push");
  await wait();

  // These statuses don't confirm a sign-out, so it stays stored and both of its requests are sent
  // in each round.
  for (const status of [502, 429]) {
    global.fetch = jest.fn(async () => new Response("", { status }));
    await syncPushToken();
    expect(readSent()).toHaveLength(2);
  }
  // Arjun's token was registered in the rounds above. The count starts again to show that a retry
  // makes `syncPushToken` forget that and register once more.
  register.mockClear();
  // A 401 does count as an answer: the session is of no use any more, so there is nothing left to
  // retry.
  global.fetch = jest.fn(async () => new Response("{}", { status: 401 }));
  await syncPushToken();
  // The user id and access token aren't part of the bodies, and `JSON.stringify` drops undefined
  // fields.
  expect(readSent()).toEqual([{ token: "push" }, { refreshToken: "r1", pushToken: "push" }]);
  expect(register).toHaveBeenCalledTimes(1);
  await syncPushToken(); // the server has responded
  // Still the two requests from before, as the mock wasn't replaced: the second sync sent none.
  expect(readSent()).toHaveLength(2);
  expect(fastStore.getString("farewells")).toBe("[]");
});

test("registers the push token once for each sign-in, even if that failed first", async () => {
  const register = jest.spyOn(contactService, "registerPushToken").mockReset().mockResolvedValue();
  // Both users have the same push token. Registrations are remembered by session number and token,
  // so Arjun's sign-in needs its own.
  for (const [round, user] of [vera, arjun].entries()) {
    await login(user, `token ${round}`);
    await asyncStore.setItem("pushToken", "one");
    register.mockRejectedValueOnce(new Error("offline"));
    // A failed registration is forgotten, which lets the calls below try again.
    await expect(registerDevice("one")).rejects.toThrow("offline");
    register.mockClear();
    // Both calls share one running request, since its promise is stored before it is awaited.
    await Promise.all([syncPushToken(), registerDevice("one")]);
    await registerDevice("one");
    expect(register).toHaveBeenCalledTimes(1);
  }
});

test("a late sign-out doesn't delete the tokens of a new account", async () => {
  // `keepNewAccount` does nothing while a user is signed in, so Vera has to leave first.
  await logout();
  await keepNewAccount(arjun, { accessToken: "token of Arjun" });
  await logout(); // the WebSocket has only now learned that the session ended
  expect(await getAccessToken()).toBe("token of Arjun");
});

test("signing in after the tokens were lost clears the previous user's data", async () => {
  const page = { items: [arjun], hasMore: false, total: 1 };
  writeContactsSnapshot("friends", vera.ID, { pages: [page], pageParams: [undefined] });
  queryClient.setQueryData(["invited friends"], ["Arjun"]);
  await setActiveMath("math");
  // Vera's user record stays in the storage. By its id, 1 instead of 2, `login` notices that the
  // account is another one.
  await clearAuthTokens();

  await login(arjun, "token of Arjun");
  expect(readContactsSnapshot("friends", vera.ID)).toBeUndefined();
  expect(queryClient.getQueryData(["invited friends"])).toBeUndefined();
  expect(getSession().activeMathId).toBeUndefined();
  expect(await readFromEither("active_math_id")).toBeUndefined();
});

test("a new account is signed in at the next start, and doesn't replace a signed-in user", async () => {
  const olga = { ID: 3, isProfileComplete: false };
  await keepNewAccount(olga, { accessToken: "token of Olga" });
  // Vera is signed in, so Olga's account was neither stored nor shown.
  expect([getSession().user, await getAccessToken()]).toEqual([vera, "token of Vera"]);

  await logout();
  await keepNewAccount(olga, { accessToken: "token of Olga" });
  // Olga's account is stored now, but the running session stays empty until it is restored.
  expect(getSession().user).toBeUndefined();
  expect(isChangedElsewhere()).toBe(false); // otherwise another tab would make this one reload
  await restoreSession();
  expect([getSession().user, await getAccessToken()]).toEqual([olga, "token of Olga"]);
});

// Columns: the stored user text and token, the id expected after the restore, and the fate of the
// stored values. Text that can't be parsed clears the whole session, while a parsed record without
// a usable id just isn't signed in.
test.each([
  ["a user and a token", JSON.stringify(vera), "token", vera.ID, "kept"],
  ["a user without a token", JSON.stringify(vera), undefined, undefined, "kept"],
  ["a record without an id", '{"ID":0}', "token", undefined, "kept"],
  ["truncated JSON", '{"ID":1,', "token", undefined, "gone"],
])("restores the session with %s", async (_, user, token, ID, fate) => {
  const warn = jest.spyOn(log, "warn").mockReturnValue();
  await writeToBoth({ user, token, active_math_id: "math" });
  // Imitates a fresh start: the state in memory is reset, but the storage isn't touched.
  changeSession({ user: undefined, isLoading: true });
  await restoreSession();
  const { user: restored, isLoading, activeMathId } = getSession();
  expect([restored?.ID, isLoading]).toEqual([ID, false]);
  const isKept = fate === "kept";
  // The choice is restored before the user text is parsed, so truncated JSON has to reset it
  // again.
  expect(activeMathId).toBe(isKept ? "math" : undefined);
  expect(await readFromEither("user")).toBe(isKept ? user : undefined);
  expect(await getAccessToken()).toBe(isKept ? token : undefined);
  expect(warn).toHaveBeenCalledTimes(isKept ? 0 : 1);
});

test("a tab whose account was replaced in another tab sends no requests, and doesn't sign the new user out", async () => {
  // Writes to the fast store alone, so this tab's state still holds Vera, as it would after a
  // sign-in in another tab.
  const signInElsewhere = (user?: User, token?: string) =>
    writeToFastStore({ user: user && JSON.stringify(user), token });
  const send = () => apiClient.post("/gifts");
  signInElsewhere(arjun, "token of Arjun");
  await expect(send()).rejects.toThrow(arjun.email);
  await expect(refreshAuthTokens()).rejects.toThrow(UserError);
  // This change and the next are dropped without an error, or they would overwrite Arjun's record
  // and add a choice to his session.
  await updateUserProfile({ city: "Moscow" });
  await setActiveMath("math of Vera");
  accountDeleted.emit(); // from the old account's WebSocket
  await logout();
  // Still the account that this tab has noted as its own, although the store contains Arjun.
  expect(readStoredUserId()).toBe(vera.ID);
  expect(["user", "token", "active_math_id"].map(fastStoreGetString)).toEqual([
    JSON.stringify(arjun),
    "token of Arjun",
    undefined,
  ]);
  // Without arguments, both values are removed, as after a sign-out in the other tab. Requests are
  // refused then too.
  signInElsewhere();
  await expect(send()).rejects.toThrow(UserError);
  expect(fetch).not.toHaveBeenCalled();

  // The same account with a new token isn't a change of account, so this tab may send requests
  // again.
  signInElsewhere(vera, "new token of Vera");
  await send();
  expect(fetch).toHaveBeenCalledTimes(1);
});

test("the user stays signed in if deleting the account fails", async () => {
  // The server is asked first, and the device's data is cleared after it agrees. A rejection
  // therefore leaves the session as it was.
  const remove = jest.spyOn(accountService, "deleteAccountNow").mockRejectedValueOnce(new Error("Not yet"));
  await expect(deleteAccount()).rejects.toThrow("Not yet");
  expect(getSession().user).toEqual(vera);
  remove.mockResolvedValue();
  await deleteAccount();
  expect(getSession().user).toBeUndefined();
  expect(await getAccessToken()).toBeUndefined();
});

// Both answers end the session, but personal data is deleted just for a deleted account. After any
// other refusal, the user may sign in again and expects to find it.
test.each([
  ["that the account was deleted", { code: "account_deleted" }, null],
  ["any other error", { error: "Please sign in again" }, "Only for Vera"],
])("personal data on the device, when the server responds %s", async (_, body, kept) => {
  await login(vera, { accessToken: "token of Vera", refreshToken: "r1" });
  await asyncStore.setItem("notes@1", "Only for Vera");
  global.fetch = jest.fn(async () => new Response(JSON.stringify(body), { status: 401 }));
  expect(await refreshAuthTokens()).toBeUndefined();
  // The listener for deleted accounts isn't awaited, so its work can outlast the refresh.
  await wait();
  expect(await asyncStore.getItem("notes@1")).toBe(kept);
  expect(await getAccessToken()).toBeUndefined();
});
