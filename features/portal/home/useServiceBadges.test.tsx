/*
 * Tests the badge counts against a mocked `apiClient.get`, with the app's own query client around
 * the hook. The first test changes the unread count in the mocked answer and expects each trigger
 * to bring in the new one; the second expects no request at all for a certain user id.
 */
import { focusManager, notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { queryClient } from "core/query/queryClient";
import { saveAuthTokens } from "core/session/tokens";
import { useUserId } from "core/session/UserProvider";
import { emitSupportUpdate } from "core/support/supportUpdates";
import type { PropsWithChildren } from "react";
import { useServiceBadges } from "./useServiceBadges";

jest.mock("core/session/UserProvider");
jest.mock("features/chat", () => ({ useUnreadMessages: () => 0 }));

// Query results arrive within the same `act` as the change.
notifyManager.setScheduler(queueMicrotask);

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const get = jest.spyOn(apiClient, "get");

beforeEach(() => saveAuthTokens({ accessToken: "token" }));
// The query client is shared by the tests, so counts cached in one would otherwise show up in the
// next.
afterEach(() => queryClient.clear());

test("push notifications and a return to the app refresh the count, and a failed request counts as zero", async () => {
  jest.mocked(useUserId).mockReturnValue(1);
  const warn = jest.spyOn(console, "warn").mockReturnValue();
  let unreadCount = 2;
  get.mockImplementation(async (path) => {
    // Any other path fails, and the dating count is expected to be zero nonetheless.
    if (path !== "/support/unread-count") throw new Error("Offline");
    return { data: { unreadCount } as never, status: 200, headers: {} };
  });
  const { result } = await renderHook(() => useServiceBadges(true), { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ support: 2, dating: 0 }));
  expect(warn).toHaveBeenCalledTimes(1);
  unreadCount = 3;
  await act(async () => emitSupportUpdate({ source: "push" }));
  await waitFor(() => expect(result.current.support).toBe(3));
  unreadCount = 4;
  // The focus manager reports only changes, so the focus has to be lost before it can return.
  focusManager.setFocused(false);
  await act(async () => focusManager.setFocused(true));
  await waitFor(() => expect(result.current.support).toBe(4));
});

test("the developers' offline session sends no requests", async () => {
  jest.mocked(useUserId).mockReturnValue(999999);
  // The spy is shared too, and calls from the first test would break the last check.
  get.mockClear();
  const { result } = await renderHook(() => useServiceBadges(true), { wrapper });
  // Even the update that triggered a request in the first test must not cause one here.
  await act(async () => emitSupportUpdate());
  expect(result.current).toMatchObject({ support: 0, dating: 0 });
  expect(get).not.toHaveBeenCalled();
});
