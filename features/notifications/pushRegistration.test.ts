/*
 * Runs device registration against a fake push module and a spied server call, and checks the
 * returned token, the stored token and what is logged. The module under test remembers which
 * warnings it has logged for as long as it is loaded, so the tests share that memory and their
 * order matters.
 */
import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import type { PushModule } from "platform/pushes.types";
import { registerDevice, registerNewToken } from "./pushRegistration";

jest.mock("platform/device", () => ({ appVersion: "1.0.0", getDeviceId: async () => "phone" }));

const getAppleToken = jest.fn(async (): Promise<string | null> => "apple");
const getToken = jest.fn(async () => "token");
const pushModule = { getAppleToken, getToken } as unknown as PushModule;

let register: jest.SpyInstance;
let warn: jest.SpyInstance;
beforeEach(() => {
  jest.clearAllMocks();
  register = jest.spyOn(contactService, "registerPushToken").mockResolvedValue();
  warn = jest.spyOn(log, "warn").mockReturnValue();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
});

test("registers the token, and stores it even if that fails", async () => {
  register.mockRejectedValueOnce(new Error("offline"));
  expect(await registerDevice(pushModule)).toBeNull();
  // The token is stored before the server is told, so it survives the failed call although
  // registerDevice returned null.
  expect(await asyncStore.getItem("pushToken")).toBe("token");
  expect(await registerDevice(pushModule)).toBe("token");

  register.mockRejectedValueOnce(new Error("offline"));
  await registerNewToken("newer");
  // An empty token is ignored, so it neither replaces "newer" in the storage nor reaches the
  // server.
  await registerNewToken("");
  expect(await asyncStore.getItem("pushToken")).toBe("newer");
  expect(register).toHaveBeenLastCalledWith({
    token: "newer",
    provider: "fcm",
    platform: "ios",
    deviceId: "phone",
    appVersion: "1.0.0",
  });
});

test("waits a moment for Apple's token on iOS, and warns once if there is none", async () => {
  jest.useFakeTimers();
  // The second round shows that the warning isn't repeated, as both run in the same module.
  for (const _ of [1, 2]) {
    getAppleToken.mockClear().mockResolvedValue(null);
    const registering = registerDevice(pushModule);
    // Four tries have three pauses of 350 ms between them: 3 × 350 = 1050.
    await jest.advanceTimersByTimeAsync(1050);
    expect(await registering).toBeNull();
    expect(getAppleToken).toHaveBeenCalledTimes(4);
  }
  expect(getToken).not.toHaveBeenCalled();
  expect(warn).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
  // Clearing mocks doesn't undo the null, and without Apple's token the tests below would never
  // reach getToken.
  getAppleToken.mockResolvedValue("apple");
});

// The second row expects no warning only because the first has already logged it, so it fails when
// run alone. The third is skipped without any warning, and only the unknown error counts as a
// failure.
test.each([
  ["No valid aps-environment entitlement", 1, 0],
  ["[messaging/unknown] Authorization failed", 0, 0], // the same cause, logged once
  ["[messaging/unregistered] Call registerDeviceForRemoteMessages first", 0, 0],
  ["[messaging/unknown] Something else", 0, 1],
])("missing entitlement for pushes isn't logged as a failure: %s", async (message, warnings, failures) => {
  getToken.mockRejectedValueOnce(new Error(message));
  expect(await registerDevice(pushModule)).toBeNull();
  expect(warn).toHaveBeenCalledTimes(warnings);
  expect(log.failure).toHaveBeenCalledTimes(failures);
});
