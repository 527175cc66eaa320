import { QueryClientProvider, QueryObserver } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { declareRoutes, open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import type { PropsWithChildren } from "react";
import { queryClient } from "./queryClient";
import { useAction } from "./useAction";

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test("further presses are ignored while the action is running", async () => {
  let finish = () => {};
  const pay = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const { result } = await renderHook(() => useAction(pay), { wrapper });
  const press = () => act(async () => void result.current.run());
  const { run } = result.current;
  await act(async () => {
    void run(); // a double tap before the next render
    void run();
  });
  await press();
  expect(pay).toHaveBeenCalledTimes(1);
  expect(result.current.isRunning).toBe(true);

  await act(async () => finish());
  expect(result.current.isRunning).toBe(false);
  await press();
  expect(pay).toHaveBeenCalledTimes(2);
});

test("the action counts as running until the next screen is shown", async () => {
  // With real timers a slow machine would open the screen without its code before the second press.
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask", "setImmediate"] });
  let bringScreen = () => {};
  declareRoutes({
    Shops: { screen: () => new Promise((resolve) => (bringScreen = () => resolve({} as never))) },
  });
  const order = jest.fn().mockResolvedValue("placed");
  const { result } = await renderHook(() => useAction(order, { onSuccess: () => open("Shops") }), {
    wrapper,
  });
  await act(async () => void result.current.run());
  await act(async () => void result.current.run());
  expect(result.current.isRunning).toBe(true);
  await act(async () => bringScreen());
  expect(result.current.isRunning).toBe(false);
  expect(order).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test("an action isn't sent if the user leaves the screen during its check", async () => {
  let answer = () => {};
  const check = () => new Promise<void>((resolve) => (answer = resolve));
  const order = jest.fn();
  const { result, unmount } = await renderHook(() => useAction(order, { check }), { wrapper });
  const running = result.current.run();
  await act(async () => {});
  await unmount();
  answer();
  await running;
  expect(order).not.toHaveBeenCalled();
});

test("with latestOnly, only the result of the last run counts", async () => {
  const answers: ((way: string) => void)[] = [];
  const find = () => new Promise<string>((resolve) => answers.push(resolve));
  const onSuccess = jest.fn();
  const { result } = await renderHook(() => useAction(find, { latestOnly: true, onSuccess }), { wrapper });
  for (let press = 0; press < 2; press++) await act(async () => void result.current.run());
  await act(async () => answers[1]?.("to the last place"));
  await act(async () => answers[0]?.("to the first place"));
  expect(onSuccess.mock.calls).toEqual([["to the last place"]]);
  expect(result.current.isRunning).toBe(false);
});

test("an error in onSuccess isn't reported as a failure of the action", async () => {
  const alert = jest.spyOn(dialog, "alert").mockResolvedValue();
  jest.spyOn(log, "failure").mockReturnValue();
  const onSuccess = jest.fn(() => {
    throw new Error("The next screen is broken");
  });
  const work = jest.fn().mockResolvedValueOnce("done");
  const { result } = await renderHook(() => useAction(work, { onSuccess }), { wrapper });
  await act(() => result.current.run());
  expect(onSuccess).toHaveBeenCalledWith("done");
  expect(result.current.error).toBeUndefined();
  expect(alert).not.toHaveBeenCalled();

  const refusal = new ApiFailure({
    status: 402,
    body: { error: "Not enough money" } as never,
    request: { method: "POST", path: "/pay" },
  });
  work.mockRejectedValueOnce(refusal);
  await act(() => result.current.run());
  expect(result.current.error).toBe(refusal);
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ message: "Not enough money" }));
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test("an action that isn't confirmed doesn't run", async () => {
  const remove = jest.fn().mockResolvedValue(undefined);
  const onSuccess = jest.fn();
  const confirm = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const { result } = await renderHook(() => useAction(remove, { confirm, onSuccess }), { wrapper });
  await act(() => result.current.run("room"));
  expect(remove).not.toHaveBeenCalled();
  expect(onSuccess).not.toHaveBeenCalled();
  await act(() => result.current.run("room"));
  expect(remove).toHaveBeenCalledWith("room");
});

test("queries are invalidated after a failure, too, since only the response may be lost", async () => {
  jest.spyOn(dialog, "alert").mockResolvedValue();
  queryClient.setQueryData([1, "wallet"], { balance: 100 });
  const pay = jest.fn().mockRejectedValue(new Error("timeout"));
  const { result } = await renderHook(() => useAction(pay, { invalidates: [[1, "wallet"]] }), { wrapper });
  await act(() => result.current.run());
  expect(queryClient.getQueryState([1, "wallet"])?.isInvalidated).toBe(true);
  queryClient.clear();
});

test("an action rejected with a 404 refetches the screen's queries", async () => {
  const read = jest.fn().mockResolvedValue("a channel");
  const stop = new QueryObserver(queryClient, { queryKey: ["channel"], queryFn: read }).subscribe(() => {});
  const refusal = new ApiFailure({ status: 404, request: { method: "POST", path: "/channels/1/comments" } });
  const comment = () => Promise.reject(refusal);
  const { result } = await renderHook(() => useAction(comment, { onFailure: () => {} }), { wrapper });
  jest.spyOn(log, "failure").mockReturnValueOnce();
  await act(() => result.current.run());
  expect(read).toHaveBeenCalledTimes(2);
  stop();
  queryClient.clear();
});

test("with whileOpen, no callback runs and no error shows after the screen was closed", async () => {
  const alert = jest.spyOn(dialog, "alert").mockReset().mockResolvedValue();
  jest.spyOn(log, "failure").mockReturnValue();
  const onSuccess = jest.fn();
  for (const work of [async () => "done", () => Promise.reject(new Error("broken"))]) {
    const { result, unmount } = await renderHook(() => useAction(work, { onSuccess, whileOpen: true }), {
      wrapper,
    });
    const running = result.current.run();
    await unmount();
    await running;
  }
  expect(onSuccess).not.toHaveBeenCalled();
  expect(alert).not.toHaveBeenCalled();
});
