/*
 * Checks which source the Google sign-in takes its token from, and what it then sends to the
 * server. The native module is a mock that yields no token by default, so each test enables just
 * the sources it needs. The module under test is loaded afresh before each test, as it remembers
 * the native module once that is configured.
 */
import { apiClient } from "core/api/apiClient";
import type { Json } from "core/api/records";
import { log } from "core/log";
import type { GoogleSignIn } from "platform/googleSignIn.types";

const native: jest.Mocked<GoogleSignIn> = {
  configure: jest.fn(),
  checkServices: jest.fn(async () => {}),
  signIn: jest.fn(),
  getCurrentToken: jest.fn(),
  fetchToken: jest.fn(),
  signInSilently: jest.fn(),
};
/**
 * Stands in for the platform module. Its property is read when Google is first needed, so a test
 * can still remove it after loading google.ts.
 */
const platform: { googleSignIn?: GoogleSignIn } = {};

let google: typeof import("./google");
let post: jest.SpyInstance;

beforeEach(() => {
  // Drops the loaded google.ts together with its configuredKit. Without this, the last test would
  // still find the kit of an earlier one and wouldn't fail as expected.
  jest.resetModules();
  jest.doMock("platform/googleSignIn", () => platform);
  jest.doMock("platform/device", () => ({ getDeviceId: async () => "phone" }));
  // After the reset google.ts would load its own copies of these modules, and the spies set here
  // would see nothing.
  jest.doMock("core/api/apiClient", () => ({ apiClient }));
  jest.doMock("core/log", () => ({ log }));
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  const answer = { data: { user: { ID: 1 } } as unknown as Json, status: 200, headers: {} };
  post = jest.spyOn(apiClient, "post").mockReset().mockResolvedValue(answer);
  platform.googleSignIn = native;
  native.signIn.mockResolvedValue({ idToken: "" });
  native.getCurrentToken.mockReturnValue("");
  native.fetchToken.mockRejectedValue(new Error("none"));
  native.signInSilently.mockRejectedValue(new Error("none"));
  google = require("./google");
});

const sentToken = () => post.mock.lastCall?.[1].idToken;

test("takes the token from the first source that has one", async () => {
  // The sources are enabled from the last to the first and stay enabled, so each step proves that
  // the new one is preferred to those behind it.
  native.signInSilently.mockResolvedValue("silent");
  await google.signInWithGoogle();
  expect(sentToken()).toBe("silent");
  native.fetchToken.mockResolvedValue("fetched");
  await google.signInWithGoogle();
  expect(sentToken()).toBe("fetched");
  native.getCurrentToken.mockReturnValue("current");
  await google.resumeGoogleSignIn();
  expect(sentToken()).toBe("current");
  native.signIn.mockResolvedValue({ idToken: "new" });
  await google.signInWithGoogle();
  expect(post).toHaveBeenLastCalledWith(
    "/auth/google/login",
    { idToken: "new", deviceId: "phone" },
    { __skipAuthSession: true },
  );
  // The four calls above share one configuration.
  expect(native.configure).toHaveBeenCalledTimes(1);
});

test("sends no request without a token", async () => {
  expect(await google.resumeGoogleSignIn()).toBeUndefined();
  await expect(google.signInWithGoogle()).rejects.toThrow("GOOGLE_ID_TOKEN_MISSING");
  // No answer at all means that the user cancelled, whereas an answer with an empty token, as
  // above, leads on to the other sources.
  native.signIn.mockResolvedValue(undefined);
  await expect(google.linkGoogleAccount()).rejects.toThrow("GOOGLE_SIGNIN_CANCELLED");
  expect(post).not.toHaveBeenCalled();
});

test("reports a build without Google's native module", async () => {
  platform.googleSignIn = undefined;
  await expect(google.signInWithGoogle()).rejects.toThrow("GOOGLE_SDK_NOT_AVAILABLE");
});
