import { QueryObserver } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { queryClient } from "./queryClient";

const queryKey = [1, "friends"];

/** Answers when it is told to, with what was true when it was asked. */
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

test("a first answer that was on its way before a change isn't the last word", async () => {
  const server = createServer();
  const stop = new QueryObserver(queryClient, { queryKey, queryFn: server.read }).subscribe(() => {});
  server.friends = "nobody";
  void queryClient.invalidateQueries({ queryKey: [1] });
  await server.answer();
  expect(queryClient.getQueryData(queryKey)).toBe("Anna"); // better than waiting for two answers
  await server.answer();
  expect(queryClient.getQueryData(queryKey)).toBe("nobody");
  stop();
});

test("whatever can't be read is logged once, by its subject and not by what somebody looked for", async () => {
  const report = jest.spyOn(log, "failure").mockReturnValue();
  const failure = new Error("no line");
  const queryFn = () => Promise.reject(failure);
  await expect(
    queryClient.fetchQuery({ queryKey: [1, "messages", "my secret"], queryFn, retry: false }),
  ).rejects.toBe(failure);
  expect(report.mock.calls).toEqual([['Reading "messages" failed:', failure]]);
});

test("what was being read when its screen was covered and then changed is read again on return", async () => {
  const server = createServer();
  queryClient.setQueryData(queryKey, "Anna", { updatedAt: 0 });
  new QueryObserver(queryClient, { queryKey, queryFn: server.read }).subscribe(() => {})();
  server.friends = "nobody";
  void queryClient.invalidateQueries({ queryKey });
  await server.answer();
  expect(queryClient.getQueryState(queryKey)).toMatchObject({ data: "Anna", isInvalidated: true });
});

test.each<[status: number, body: unknown, shown: string | undefined]>([
  [404, {}, undefined],
  [403, { error: "This channel is open to its followers only" }, undefined],
  [403, "<html>Your network blocks this site</html>", "Anna"],
  [401, {}, "Anna"],
  [429, {}, "Anna"],
  [500, {}, "Anna"],
])("after a %s with %j, this is left of what was read before: %s", async (status, body, shown) => {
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
