/*
 * Runs useCircles against a simulated server, with fake timers in place of real waiting. The spy
 * on apiClient.get answers after server.delay, and show mounts the hook, moves the clock on and
 * returns the ids it then sees. Calls of show within one test share the app's query client, which
 * is how caching between mounts is checked.
 */
import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { useUserId } from "core/session/UserProvider";
import type { PropsWithChildren } from "react";
import { Platform } from "react-native";
import { useCircles } from "./useCircles";

jest.mock("core/session/UserProvider");
// Delivers query updates as microtasks, so they need no step of the fake clock.
notifyManager.setScheduler(queueMicrotask);

const get = jest.spyOn(apiClient, "get");
/**
 * The list ignores the requested limit, so five circles come back each time and the shortened
 * results prove that the hook cuts them.
 */
const server = { delay: 0, circles: [5, 4, 3, 2, 1].map((id) => ({ id })) };

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  server.delay = 0;
  // Also replaces a rejection that an earlier test has set. The delay is read on each request, so
  // a test can change it between two shows.
  get.mockClear().mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, server.delay));
    return { data: { circles: server.circles } as never, status: 200, headers: {} };
  });
});
afterEach(() => {
  // The client outlives a test, so without this the next one would start with cached circles.
  queryClient.clear();
  jest.useRealTimers();
});

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Returns what a panel shows after the given time. */
async function show(userId = 1, milliseconds = 0) {
  jest.mocked(useUserId).mockReturnValue(userId);
  const options = { isVisible: true, cacheTtlMs: 90_000 };
  const { result, unmount } = await renderHook(() => useCircles("all", options), { wrapper });
  await pass(milliseconds);
  const ids = result.current.circles.map(({ id }) => id);
  await unmount();
  return ids;
}

test.each([
  ["android", 4, [5, 4, 3], 900],
  ["web", 5, [5, 4, 3, 2], 1500],
] as const)(
  "%s requests %d circles, shows fewer and has a short timeout",
  async (os, limit, shown, timeout) => {
    jest.replaceProperty(Platform, "OS", os);
    // On Android an answer after 950 ms misses the limit of 900, so nothing is shown at 1000 ms.
    // An answer after 850 ms is in time.
    server.delay = timeout + 50;
    expect(await show(1, timeout + 100)).toEqual([]);
    server.delay = timeout - 50;
    expect(await show(1, timeout)).toEqual(shown);
    expect(get).toHaveBeenLastCalledWith("/video-circles", {
      query: { status: "active", limit, scope: "all" },
    });
  },
);

test("circles are cached for 90 seconds, for the user who has loaded them", async () => {
  const four = await show();
  await pass(89_000);
  expect(await show()).toEqual(four);
  expect(get).toHaveBeenCalledTimes(1);

  // User 2 has a key of their own, which causes the second request. After 89 + 2 seconds the
  // circles of user 1 are stale, so a third request follows. It fails, and the old circles are not
  // shown.
  get.mockRejectedValue(new Error("Offline"));
  expect(await show(2)).toEqual([]);
  await pass(2000);
  expect(await show()).toEqual([]);
  expect(get).toHaveBeenCalledTimes(3);
});
