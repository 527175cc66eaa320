import { onlineManager, QueryObserver } from "@tanstack/react-query";
import { queryClient } from "./queryClient";
import { readNow } from "./readNow";

test("fails immediately when offline, even if a screen waits for the same query", async () => {
  const reading = { queryKey: [1, "price"], queryFn: () => Promise.reject(new Error("offline")) };
  onlineManager.setOnline(false);
  const stopWatching = new QueryObserver(queryClient, reading).subscribe(() => {});
  expect(queryClient.getQueryState(reading.queryKey)?.fetchStatus).toBe("paused");
  await expect(readNow(reading)).rejects.toThrow("offline");
  stopWatching();
  queryClient.clear();
  onlineManager.setOnline(true);
});

test("fetches even if the clock was set back after the cached copy was read", async () => {
  const queryKey = [1, "dish"];
  queryClient.setQueryData(queryKey, "old", { updatedAt: Date.now() + 3_600_000 });
  expect(await readNow({ queryKey, queryFn: async () => "new" })).toBe("new");
  queryClient.clear();
});

test.each(["old", undefined])(
  "two actions read a record whose cached copy is %p: both get the current one",
  async (cached) => {
    const queryKey = [1, "dish"];
    queryClient.setQueryData(queryKey, cached);
    let answer = (_: string) => {};
    const queryFn = () => new Promise<string>((resolve) => (answer = resolve));
    const first = readNow({ queryKey, queryFn });
    await new Promise(process.nextTick);
    const second = readNow({ queryKey, queryFn });
    answer("new");
    expect(await Promise.all([first, second])).toEqual(["new", "new"]);
    queryClient.clear();
  },
);
