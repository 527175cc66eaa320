/*
 * Checks how sign-in answers are read into token records, how tokens left in the asynchronous
 * store move to the fast store, and that a new record fully replaces the old one. Both stores
 * outlive a single test, so the tokens are cleared before each.
 */
import { fastStore, fastStoreGetString } from "core/storage/fastStore";
import { asyncStore } from "platform/asyncStore";
import { clearAuthTokens, getAuthTokens, normalizeAuthTokens, saveAuthTokens } from "./tokens";

beforeEach(clearAuthTokens);

// Blank text counts as missing, so an empty `accessToken` falls back to `token`. Numbers become
// text, "12th" is parsed as 12, and a session id of -5 is dropped.
test.each([
  [{ token: " abc " }, { accessToken: "abc" }],
  [{ accessToken: "", token: 42 }, { accessToken: "42" }],
  [
    { token: "abc", sessionId: "12th" },
    { accessToken: "abc", sessionId: 12 },
  ],
  [{ token: "abc", sessionId: -5, refreshToken: " " }, { accessToken: "abc" }],
  [{ refreshToken: "r" }, undefined],
  ["abc", undefined],
])("%j is read as %j", (given, tokens) => {
  expect(normalizeAuthTokens(given)).toEqual(tokens);
});

test("unencrypted tokens of an earlier version move to the encrypted store", async () => {
  await asyncStore.multiSet([
    ["token", "old"],
    ["refreshToken", "r1"],
    ["accessTokenExpiresAt", "NULL"],
    ["sessionId", "7"],
  ]);
  // The expiry is missing here because the stored text "NULL" counts as no value.
  expect(await getAuthTokens()).toEqual({ accessToken: "old", refreshToken: "r1", sessionId: 7 });
  expect(fastStoreGetString("refreshToken")).toBe("r1");
  expect(await asyncStore.getItem("token")).toBeNull();
  expect(await asyncStore.getItem("refreshToken")).toBeNull();
});

test("new tokens replace all values of the previous ones", async () => {
  await saveAuthTokens({ accessToken: "a", refreshToken: "r1", accessTokenExpiresAt: "soon", sessionId: 7 });
  await saveAuthTokens({ token: "b" });
  // The second record has only a token, so the refresh token, expiry and session id of the first
  // must be gone.
  expect(fastStore.getAllKeys().filter((key) => /token|session/i.test(key))).toEqual(["token"]);
  expect(await asyncStore.getItem("sessionId")).toBeNull();
});
