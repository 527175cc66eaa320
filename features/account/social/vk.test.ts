/*
 * Runs the VK session and callback code against a spied `apiClient.post`, so the tests can inspect
 * each request body without a server. A session made by `createVKAuthSession` supplies the state,
 * and a hand-written callback address carrying that state goes to a finalize function. The Android
 * case follows the PKCE verifier from the authorize URL to the request body, while the other cases
 * cover the web callback, the refusals and the reading of server answers.
 */
import { createHash } from "node:crypto";
import { apiClient } from "core/api/apiClient";
import type { Json } from "core/api/records";
import { Platform } from "react-native";
import { createVKAuthSession, finalizeVKLink, finalizeVKSignIn, VKRefusal } from "./vk";

jest.mock("platform/device", () => ({ getDeviceId: async () => "phone" }));
// Jest hoists these mocks above the imports, which matters because `vk.ts` reads some build values
// as soon as it is loaded. Names absent from the table give undefined, so the scope and both page
// addresses take their defaults.
jest.mock("platform/buildValues", () => ({
  buildValue: (name: string) =>
    ({
      API_BASE_URL: "https://api.test",
      VK_ANDROID_CLIENT_ID: "11",
      VK_IOS_CLIENT_ID: "22",
      VK_CLIENT_ID: "33",
    })[name],
}));

const user = { ID: 1 };
const post = jest.spyOn(apiClient, "post");
const answerWith = (data: object) =>
  post.mockResolvedValue({ data: data as unknown as Json, status: 200, headers: {} });
/**
 * The body of the latest request, which is the second argument of `post`. It is undefined if
 * nothing was sent.
 */
const sent = () => post.mock.lastCall?.[1];

beforeEach(() => {
  // The reset also drops recorded calls, which the check for "no request" relies on. The default
  // answer has to be set again after it.
  post.mockReset();
  answerWith({ user, accessToken: "t" });
});

describe("on Android", () => {
  const platform = jest.replaceProperty(Platform, "OS", "android");
  beforeEach(() => void platform.replaceValue("android"));
  afterEach(() => platform.restore());

  test("sends VK a hash of the PKCE verifier, and our server the verifier itself, once", async () => {
    const { state, authorizeUrl } = createVKAuthSession();
    const { origin, pathname, searchParams } = new URL(authorizeUrl);
    expect(origin + pathname).toBe("https://id.vk.com/authorize");
    expect(searchParams.get("redirect_uri")).toBe("vk11://vk.com/blank.html");

    const address = `vk11://vk.com/blank.html?code=c&state=${state}`;
    // The missing device ID is noticed before the verifier is removed, so the next call with the
    // same state can still succeed.
    await expect(finalizeVKSignIn(address, state)).rejects.toThrow("VK_DEVICE_ID_MISSING");
    await finalizeVKSignIn(`${address}&device_id=d`, state);
    // The verifier is random, so it is checked by its pattern and the other fields by exact
    // values. `toEqual` ignores keys that are undefined, here `accessToken` and `email`.
    const { codeVerifier, ...others } = sent() as { codeVerifier: string };
    expect(codeVerifier).toMatch(/^[0-9a-z]{64}$/);
    expect(searchParams.get("code_challenge")).toBe(
      createHash("sha256").update(codeVerifier).digest("base64url"),
    );
    expect(others).toEqual({
      deviceId: "phone",
      platform: "android",
      clientId: "11",
      code: "c",
      vkDeviceId: "d",
      state,
    });
    // The successful call above has used up the verifier, so repeating the same callback finds
    // none for this state.
    await expect(finalizeVKSignIn(`${address}&device_id=d`, state)).rejects.toThrow(
      "VK_PKCE_SESSION_MISSING",
    );
  });
});

test("other platforms use VK's usual page, without PKCE", async () => {
  const { state, authorizeUrl } = createVKAuthSession();
  expect(authorizeUrl).toBe(
    "https://oauth.vk.com/authorize?client_id=33&redirect_uri=https%3A%2F%2Fapi.test%2Fauth%2Fvk%2Fcallback" +
      `&response_type=code&display=mobile&scope=email&v=5.199&state=${state}`,
  );
  // The token stands after `#` here, not in the query, and `%40` in the email must arrive as `@`.
  const address = `https://api.test/auth/vk/callback#access_token=t&email=a%40b.c&state=${state}`;
  await finalizeVKSignIn(address, state);
  // The body has no `state` and no verifier, because those are added only for a code that returns
  // through the Android address.
  const body = { deviceId: "phone", platform: "ios", clientId: "33", accessToken: "t", email: "a@b.c" };
  expect(sent()).toEqual(body);
  expect(post.mock.lastCall?.[2]).toEqual({ __skipAuthSession: true });
});

// The rows follow the order of the checks: address, state, VK's error, then the code. The first
// row has the right state, so only its address can fail, and the last shows that the word "null"
// counts as no code.
test.each([
  ["https://elsewhere.test?state=a", "VK_CALLBACK_URL_INVALID"],
  ["selvara://auth/vk/callback?code=c", "VK_AUTH_STATE_MISMATCH"],
  ["selvara://auth/vk/callback?code=c&state=b", "VK_AUTH_STATE_MISMATCH"],
  ["selvara://auth/vk/callback?state=a&error=denied", "VK_AUTH_ERROR:denied"],
  ["selvara://auth/vk/callback?state=a&code=null", "VK_ACCESS_TOKEN_OR_CODE_MISSING"],
])("%s fails with %s before a request to our server", async (address, code) => {
  // An Error object makes `toThrow` compare the whole message, where a string would accept a mere
  // part of it.
  await expect(finalizeVKSignIn(address, "a")).rejects.toThrow(new Error(code));
  expect(post).not.toHaveBeenCalled();
});

test("decodes VK's message once", async () => {
  // One decoding turns `100%2525+off` into `100%25 off`. A second one would wrongly give `100%
  // off`.
  const address = "selvara://auth/vk/callback?state=a&error=denied&error_description=100%2525+off";
  const refusal = await finalizeVKSignIn(address, "a").catch((error) => error);
  expect(refusal).toBeInstanceOf(VKRefusal);
  expect(refusal).toMatchObject({ words: "100%25 off", message: "VK_AUTH_ERROR:denied:100%25 off" });
});

test("rejects a response without a user or without their providers", async () => {
  const address = "selvara://auth/vk/callback?state=a&code=c";
  answerWith({ accessToken: "t" });
  await expect(finalizeVKSignIn(address, "a")).rejects.toThrow("VK_LOGIN_RESPONSE_INVALID");
  answerWith({ user });
  await expect(finalizeVKLink(address, "a")).rejects.toThrow("VK_LINK_RESPONSE_INVALID");
  // The provider "fax" is expected to be dropped from the result, while the known one stays.
  const ways = { providers: [{ provider: "vk", linked: true }, { provider: "fax" }], hasPassword: true };
  answerWith({ user, providers: ways });
  expect(await finalizeVKLink(address, "a")).toEqual({
    user,
    providers: { providers: [{ provider: "vk", linked: true }], hasPassword: true },
  });
});
