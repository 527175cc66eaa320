import { QueryObserver } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { queryClient } from "./queryClient";

const queryKey = [1, "friends"];

/** Fake server that responds when told to, with the data from the time of the request. */
function createServer() {
  const answers: (() => void)[] = [];
  const server = {
    friends: "Anna",
    read: () => new Promise<string>((resolve) => answers.push(resolve.bind(undefined, server.friends))),
    answer: async () => {
      answers.shift()?.();
      await new Promise(process.nextTick);
    },
  };
  return server;
}

afterEach(() => queryClient.clear());

test("a first response requested before a change is fetched again", async () => {
  const server = createServer();
  const stop = new QueryObserver(queryClient, { queryKey, queryFn: server.read }).subscribe(() => {});
  server.friends = "nobody";
  void queryClient.invalidateQueries({ queryKey: [1] });
  await server.answer();
  expect(queryClient.getQueryData(queryKey)).toBe("Anna"); // better than showing nothing until the second response
  await server.answer();
  expect(queryClient.getQueryData(queryKey)).toBe("nobody");
  stop();
});

test("errors are logged with the subject of the query, without search texts", async () => {
  const report = jest.spyOn(log, "failure").mockReturnValue();
  const failure = new Error("offline");
  const queryFn = () => Promise.reject(failure);
  await expect(
    queryClient.fetchQuery({ queryKey: [1, "messages", "my secret"], queryFn, retry: false }),
  ).rejects.toBe(failure);
  expect(report.mock.calls).toEqual([['Reading "messages" failed:', failure]]);
});

test("a query that was running when its data changed is stale, even if its screen is covered", async () => {
  const server = createServer();
  queryClient.setQueryData(queryKey, "Anna", { updatedAt: 0 });
  new QueryObserver(queryClient, { queryKey, queryFn: server.read }).subscribe(() => {})();
  server.friends = "nobody";
  void queryClient.invalidateQueries({ queryKey });
  await server.answer();
  expect(queryClient.getQueryState(queryKey)).toMatchObject({ data: "Anna", isInvalidated: true });
});

test.each([
  [3_600_000, 1],
  [50, 0],
])("after the clock was set back by %d ms, data is fetched again: %d", (jump, count) => {
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + jump);
  queryClient.setQueryData(queryKey, "Anna");
  const read = jest.fn(createServer().read);
  const look = () => new QueryObserver(queryClient, { queryKey, queryFn: read }).subscribe(() => {})();
  look();
  expect(read).not.toHaveBeenCalled();
  clock.mockRestore();
  look();
  expect(read).toHaveBeenCalledTimes(count);
});

test.each<[status: number, body: unknown, shown: string | undefined]>([
  [404, {}, undefined],
  [403, { error: "This channel is open to its followers only" }, undefined],
  [403, "<html>Your network blocks this site</html>", "Anna"],
  [401, {}, "Anna"],
  [429, {}, "Anna"],
  [500, {}, "Anna"],
])("after a %s with %j the cached data is: %s", async (status, body, shown) => {
  jest.spyOn(log, "failure").mockReturnValue();
  const request = { method: "GET", path: "/channels/1" };
  queryClient.setQueryData(queryKey, "Anna");
  const queryFn = () => Promise.reject(new ApiFailure({ status, body: body as Json, request }));
  const observer = new QueryObserver(queryClient, { queryKey, queryFn, retry: false });
  const stop = observer.subscribe(() => {});
  await observer.refetch();
  expect(observer.getCurrentResult()).toMatchObject({ data: shown, isError: true, fetchStatus: "idle" });
  stop();
});
