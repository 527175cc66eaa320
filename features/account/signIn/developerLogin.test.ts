/*
 * Runs the developer's log-in against a faked API client, while the session and its tokens are the
 * real modules. Each test starts logged out, with a configured account and a server that refuses
 * everything, and then changes just the answers it is about. Together they cover the ways out:
 * online with the configured or a new account, offline, and an error.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { getSession, logout } from "core/session/session";
import { DEV_OFFLINE_ACCESS_TOKEN, getAccessToken } from "core/session/tokens";
import { logInDeveloper } from "./developerLogin";

/**
 * Looked up at each call of the mocked `buildValue`, so a test can remove a value and see the
 * effect at once.
 */
const values: Record<string, string> = {};
jest.mock("platform/buildValues", () => ({ buildValue: (name: string) => values[name] }));
jest.mock("platform/device", () => ({ getDeviceId: async () => "phone" }));

const answer = (data: object) => ({ data: data as unknown as Json, status: 200, headers: {} });
/**
 * A failure with a status means that the server did answer, which is what separates a refusal from
 * an unreachable server.
 */
const refuse = (status: number, error: string) =>
  new ApiFailure({ status, body: { error } as unknown as Json, request: { method: "POST", path: "/login" } });

let post: jest.SpyInstance;
// Old mocks are restored first, so that the new spies wrap the real methods. The log-out comes
// after them, so a get or post it might make meets a refusal instead of the network. The values
// are set again because a test deletes one.
beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  post = jest.spyOn(apiClient, "post").mockRejectedValue(refuse(500, "Broken"));
  jest.spyOn(apiClient, "get").mockRejectedValue(refuse(500, "Broken"));
  await logout();
  Object.assign(values, { DEV_LOGIN_EMAIL: "dev@selvara.local", DEV_LOGIN_PASSWORD: "lotus12345a" });
});

test("completes an unfinished account with its own token", async () => {
  // Only the first post succeeds. A second one would meet the refusal from the set-up, so the
  // account must be completed without registering.
  post.mockResolvedValueOnce(answer({ user: { ID: 1, isProfileComplete: false }, accessToken: "t" }));
  const put = jest.spyOn(apiClient, "put");
  put.mockResolvedValue(answer({ user: { ID: 1, isProfileComplete: true } }));
  expect(await logInDeveloper()).toBe("online");
  // The token goes along explicitly, as the session has no user yet at this point.
  expect(put).toHaveBeenCalledWith(
    "/update-profile",
    expect.objectContaining({ karmicName: "Super Admin" }),
    {
      headers: { Authorization: "Bearer t" },
      __skipAuthSession: true,
    },
  );
  expect(getSession().user).toEqual({ ID: 1, isProfileComplete: true });
  expect(await getAccessToken()).toBe("t");
});

test("creates another account if the configured one can't be created", async () => {
  const accounts = new Set<string>();
  // The configured address is never added, so logging in and registering with it both fail with
  // 409. The third attempt registers a new address, which is then known when the log-in follows.
  post.mockImplementation(async (path: string, { email }: { email: string }) => {
    if (path === "/register" && email !== "dev@selvara.local") accounts.add(email);
    if (!accounts.has(email)) throw refuse(409, "Taken");
    return answer({ user: { ID: 2, isProfileComplete: true }, accessToken: "t" });
  });
  expect(await logInDeveloper()).toBe("online");
  expect([...accounts]).toEqual([expect.stringMatching(/^dev_\d+@selvara\.local$/)]);
});

// The same three attempts fail both times. With status 500 the error is thrown and nobody is
// logged in; without a status the offline user is.
test("goes offline if the server can't be reached, but not if it refuses", async () => {
  await expect(logInDeveloper()).rejects.toThrow(/^Broken\nURL: .*\/api\/login$/);
  expect(getSession().user).toBeUndefined();
  post.mockRejectedValue(
    new ApiFailure({ code: "ERR_NETWORK", request: { method: "POST", path: "/login" } }),
  );
  expect(await logInDeveloper()).toBe("offline");
  expect(await getAccessToken()).toBe(DEV_OFFLINE_ACCESS_TOKEN);
});

test("a build without an account goes offline without a request", async () => {
  delete values.DEV_LOGIN_EMAIL;
  // Forgets posts made during the set-up, so that only those of the log-in itself would count.
  post.mockClear();
  expect(await logInDeveloper()).toBe("offline");
  expect(post).not.toHaveBeenCalled();
});
