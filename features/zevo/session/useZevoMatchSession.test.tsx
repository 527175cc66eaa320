/*
 * Runs the hook with fake timers, a fake socket and a fake API, and counts the requests it makes.
 * The first test follows one match through four loads: on opening, after a lost event, after a
 * reconnect, and after a second lost event. The second compares a failed load with a failed
 * action.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { useWebSocket } from "core/realtime";
import * as users from "core/session/UserProvider";
import type { PropsWithChildren } from "react";
import { useZevoMatchSession } from "./useZevoMatchSession";

jest.mock("core/realtime", () => ({ useWebSocket: jest.fn() }));

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
/**
 * Advances the timers and lets promises settle inside `act`, so the hook has rendered its new
 * state afterwards.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The client is shared, so a cached match "A1" would otherwise be the starting state of the next
  // test.
  queryClient.clear();
  jest.useRealTimers();
});

test("reloads a match when an expected event is missing, and when the connection is back", async () => {
  let openLine = () => {};
  jest.mocked(useWebSocket).mockReturnValue({
    addListener: () => () => {},
    addOpenListener(listener: () => void) {
      // Kept so that the test can report a restored connection itself.
      openLine = listener;
      return () => {};
    },
  } as never);
  jest.spyOn(users, "useUserId").mockReturnValue(1);
  let version = 0;
  const get = jest.spyOn(apiClient, "get").mockImplementation(async () => {
    version++;
    const now = Date.now();
    const match = { code: "A1", status: version < 4 ? "active" : "finished" };
    // Active matches expect the next phase in 10 seconds. The fourth response is finished and has
    // no deadline, which ends the reloading.
    const nextPhaseAt = version < 4 ? new Date(now + 10_000).toISOString() : null;
    const data = { match, stateVersion: version, serverTime: new Date(now).toISOString(), nextPhaseAt };
    return { data, status: 200, headers: {} } as never;
  });
  const { result } = await renderHook(() => useZevoMatchSession("A1"), { wrapper });
  // The reload is due after 10 000 ms plus 2000 ms of tolerance. At 11 900 ms there is still one
  // request, and at 12 100 ms the second has been made.
  await pass(11_900);
  expect(get).toHaveBeenCalledTimes(1);
  await pass(200);
  expect(result.current.snapshot?.stateVersion).toBe(2);

  await act(async () => openLine());
  expect(result.current.snapshot?.stateVersion).toBe(3);
  // Long enough for many reloads, but the fourth response sets no new timer, so just one request
  // is added.
  await pass(15 * 60_000); // the app is in the background
  expect(result.current.snapshot?.match.status).toBe("finished");
  expect(get).toHaveBeenCalledTimes(4);
});

test("a match that failed to load offers a retry, a rejected answer doesn't", async () => {
  const addListener = () => () => {};
  jest.mocked(useWebSocket).mockReturnValue({ addListener, addOpenListener: addListener } as never);
  jest.spyOn(users, "useUserId").mockReturnValue(1);
  jest.spyOn(log, "failure").mockReturnValue();
  const data = { match: { code: "A1", status: "active" }, currentRound: { id: 1, number: 1 } };
  jest
    .spyOn(apiClient, "get")
    .mockRejectedValueOnce(new Error("Offline"))
    .mockResolvedValue({ data, status: 200, headers: {} } as never);
  const { result } = await renderHook(() => useZevoMatchSession("A1"), { wrapper });
  await pass(0);
  expect(result.current.problem).toBeTruthy();
  await act(async () => result.current.retry?.());
  expect(result.current).toMatchObject({ problem: undefined, snapshot: { currentRound: { id: 1 } } });

  // The error of an action is tied to round 1, which is still running, so it stays visible. It
  // isn't a load failure, so there is nothing to retry.
  await act(async () => result.current.tellProblem(new Error("Too late")));
  expect(result.current.problem).toBeTruthy();
  expect(result.current.retry).toBeUndefined();
});
