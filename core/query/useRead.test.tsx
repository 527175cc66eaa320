/*
 * Runs the reading hooks against the app's real query client, inside a fake screen that tests
 * cover and uncover. `screen.show` changes the focus and notifies the hooks, which then subscribe
 * to their query or leave it to an idle observer. Counting the calls of `queryFn` tells cached
 * data from a new fetch. Screen and client are shared by all tests, so the focus is reset before
 * each one and the cache is emptied after it.
 */
import { NavigationContext } from "@react-navigation/native";
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { storedValue } from "core/storage/storedValue";
import type { ComponentProps, PropsWithChildren } from "react";
import { queryClient } from "./queryClient";
import { countedPages, useRead, useReadPages } from "./useRead";
import { useStoredValue } from "./useStoredValue";

/** A screen that can be covered by another one. */
function createScreen() {
  // Listeners are kept without their event name, so both covering and uncovering call all of them.
  const listeners = new Set<() => void>();
  let isFocused = true;
  return {
    isFocused: () => isFocused,
    addListener(_: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    show(isShown: boolean) {
      // The flag changes before the listeners run, as they may ask `isFocused()` for the new
      // state.
      isFocused = isShown;
      for (const listener of listeners) listener();
    },
  };
}

const screen = createScreen();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <NavigationContext value={screen as unknown as ComponentProps<typeof NavigationContext>["value"]}>
      {children}
    </NavigationContext>
  </QueryClientProvider>
);

// A test may end with the screen covered, and the next one would then never fetch.
beforeEach(() => screen.show(true));
afterEach(() => queryClient.clear());

test("a covered screen doesn't fetch, and refetches stale data when it is visible again", async () => {
  let orders = 1;
  const queryFn = jest.fn(async () => orders);
  const queryKey = [1, "orders"];
  const { result } = await renderHook(() => useRead({ queryKey, queryFn }), { wrapper });
  await waitFor(() => expect(result.current.data).toBe(1));

  await act(async () => screen.show(false));
  orders = 2;
  // Invalidating marks the data as stale, but the covered screen has only an observer with
  // `enabled: false`, so no fetch starts until the screen is shown.
  await act(async () => void queryClient.invalidateQueries({ queryKey }));
  expect(queryFn).toHaveBeenCalledTimes(1);

  await act(async () => screen.show(true));
  await waitFor(() => expect(result.current.data).toBe(2));
  await act(async () => screen.show(false));
  await act(async () => screen.show(true));
  expect(queryFn).toHaveBeenCalledTimes(2); // not stale yet
});

test("a covered screen keeps its data in the cache until it is closed", async () => {
  jest.useFakeTimers();
  const queryFn = jest.fn(async () => "Lotus");
  // With `gcTime: 0` the data is dropped as soon as nothing observes it, so it survives only if
  // the idle observer takes over. The infinite `staleTime` rules out a refetch that would hide
  // such a loss.
  const options = { queryKey: [1, "form"], queryFn, staleTime: Number.POSITIVE_INFINITY, gcTime: 0 };
  const { result, rerender, unmount } = await renderHook(() => useRead(options).data, { wrapper });
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(0);
  await act(async () => screen.show(false));
  await wait(3_600_000);
  await rerender({});
  expect(result.current).toBe("Lotus");
  await act(async () => screen.show(true));
  expect(result.current).toBe("Lotus");
  expect(queryFn).toHaveBeenCalledTimes(1);
  // Closing the form while it is covered must also end the idle observer, or the entry would stay
  // in the cache. `wait(0)` lets the removal timer run.
  await act(async () => screen.show(false));
  await unmount();
  await wait(0);
  expect(queryClient.getQueryCache().getAll()).toEqual([]);
  jest.useRealTimers();
});

test("a failed first read is retried while the screen is visible", async () => {
  jest.useFakeTimers();
  const queryFn = jest.fn().mockRejectedValueOnce(new Error("away")).mockResolvedValue("here");
  // `retry: false` turns off the library's quick retries, so the second read can only come from
  // the slower repetition: after 9 seconds there is still one call, after 10.1 seconds the data is
  // there.
  const options = { queryKey: [1, "countries"], queryFn, retry: false };
  const { result } = await renderHook(() => useRead(options).data, { wrapper });
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(9000);
  expect(queryFn).toHaveBeenCalledTimes(1);
  await wait(1100);
  expect(result.current).toBe("here");
  // Once a read has succeeded the repetition must end: ten more minutes bring no third call.
  await wait(600_000);
  expect(queryFn).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test("a change of a stored value shows at once", async () => {
  const filter = storedValue<string[]>("filter", { initial: [] });
  const { result } = await renderHook(() => useStoredValue(filter), { wrapper });
  await waitFor(() => expect(result.current[0]).toEqual([]));
  const [, change] = result.current;
  await act(() => change((words) => [...words, "yoga"]));
  await waitFor(() => expect(result.current[0]).toEqual(["yoga"]));
  expect(await filter.get()).toEqual(["yoga"]);
});

test("a list ends if the server ignores the page number and returns the first page again", async () => {
  // Every answer says page 1 of 3, so `countedPages` alone would ask for page 2 forever.
  const queryFn = jest.fn(async () => ({ orders: [{ ID: 1 }, { ID: 2 }], page: 1, totalPages: 3 }));
  const { result } = await renderHook(
    () => useReadPages({ queryKey: [1, "endless"], queryFn, ...countedPages }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  // The first page has none before it and counts as new. The second brings the keys "1" and "2"
  // again, so `hasNewRecords` is false and no next page is offered.
  await act(async () => void result.current.fetchNextPage());
  await waitFor(() => expect(result.current.hasNextPage).toBe(false));
});
