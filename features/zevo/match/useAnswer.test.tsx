/*
 * Tests when `useAnswer` submits and what it then reports. The hook runs with the real query
 * client and snapshot mapper, while the request and the user id are replaced. Time passes by
 * rerendering with fewer seconds, so no timers are needed.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import * as users from "core/session/UserProvider";
import type { PropsWithChildren } from "react";
import { mapMatchSnapshot } from "../records/matchRecords";
import { submitZevoAnswer } from "../zevoClient";
import { useAnswer } from "./useAnswer";

// Jest moves this call above the imports, so the hook and this test both get the mocked function.
jest.mock("../zevoClient", () => ({ submitZevoAnswer: jest.fn() }));
const submit = jest.mocked(submitZevoAnswer);
jest.spyOn(log, "failure").mockReturnValue();

const snapshot = (options: string[]) =>
  mapMatchSnapshot({
    match: { code: "A1", status: "active" },
    currentRound: { id: 1, number: 1 },
    currentQuestion: { slug: "q", type: "single_choice", options },
  } as never);

const all = ["Krishna", "Arjuna", "Bhishma"];
const onFailure = jest.fn();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
/**
 * Options and seconds are props so that a rerender can stand for a new snapshot or a tick of the
 * clock. The phase stays open throughout.
 */
const play = () =>
  renderHook(
    ({ options, seconds }: { options: string[]; seconds: number }) =>
      useAnswer("A1", snapshot(options), { phase: "question_open", seconds }, onFailure),
    {
      initialProps: { options: all, seconds: 9 },
      wrapper,
    },
  );

beforeEach(() => {
  // Drops counted calls and queued results, so that the call counts in each test start from zero.
  submit.mockReset();
  jest.spyOn(users, "useUserId").mockReturnValue(7);
});
afterEach(() => queryClient.clear());

test("submits the selected answer once in the last second, and locks it after the response", async () => {
  // The first request fails and later ones succeed, which lets one test cover both the retry and
  // the lock.
  submit.mockRejectedValueOnce(new Error("refused")).mockResolvedValue();
  const { result, rerender } = await play();
  await act(async () => result.current.choose("Arjuna"));
  await rerender({ options: all, seconds: 2 });
  expect(submit).not.toHaveBeenCalled();
  await rerender({ options: all, seconds: 1 });
  expect(submit).toHaveBeenCalledTimes(1);
  expect(submit).toHaveBeenCalledWith("A1", 1, { selectedOption: "Arjuna" });
  expect(onFailure).toHaveBeenCalledTimes(1);
  // A failed request confirms no round, so the player may still choose.
  expect(result.current.isGiven).toBe(false);

  // The clock stands still here: the new choice itself runs the effect again, because `choice` is
  // one of its dependencies.
  await act(async () => result.current.choose("Krishna")); // during the last second
  expect(submit).toHaveBeenCalledTimes(2);
  expect(result.current.isGiven).toBe(true);
});

test("no answer counts as submitted before the first question", async () => {
  const { result } = await renderHook(
    () => useAnswer("A1", null, { phase: "round_intro", seconds: 0 }, onFailure),
    { wrapper },
  );
  // Without a round, the confirmed number and the round's number would both be undefined and
  // compare as equal, so the hook has to check for the round first.
  expect(result.current.isGiven).toBe(false);
});

test("doesn't submit an option that the siddhi drishti has removed", async () => {
  const { result, rerender } = await play();
  await act(async () => result.current.choose("Bhishma"));
  await rerender({ options: ["Krishna", "Arjuna"], seconds: 5 });
  await act(async () => result.current.submit());
  await rerender({ options: ["Krishna", "Arjuna"], seconds: 1 });
  // "Bhishma" is still stored as the choice but is filtered out of `chosen`. Its length is then 0
  // instead of 1, so both the manual and the automatic submission return early.
  expect(submit).not.toHaveBeenCalled();
  expect(result.current).toMatchObject({ chosen: [], isComplete: false });
});
