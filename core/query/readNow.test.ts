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
