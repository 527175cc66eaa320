/*
 * Tests the polling schedule on a fake clock, with reads that fail or stay unanswered until the
 * test resolves them.
 */
import { RefreshSchedule } from "./RefreshSchedule";

beforeEach(() => {
  jest.useFakeTimers();
  // Removes the jitter, so each pause is exactly 30 seconds.
  jest.spyOn(Math, "random").mockReturnValue(0);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * The async variant also lets promise callbacks run, and the next timer is only set in one of
 * those.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

test("polls every 30 seconds, even after errors", async () => {
  const read = jest.fn(async () => {
    throw new Error("Network Error");
  });
  new RefreshSchedule().start(read);
  for (const times of [1, 2, 3, 4]) {
    await pass(30);
    expect(read).toHaveBeenCalledTimes(times);
  }
});

test("pauses in the background, reads at once on return, and never runs two timers", async () => {
  const waiting: ((isDone: boolean) => void)[] = [];
  const read = jest.fn(() => new Promise<boolean>((resolve) => waiting.push(resolve)));
  const schedule = new RefreshSchedule();
  schedule.start(read);
  await pass(30);
  schedule.stop();
  // The read ends after the stop, so it must not set a new timer.
  waiting.shift()?.(false);
  await pass(1000);
  expect(read).toHaveBeenCalledTimes(1);

  schedule.resume();
  schedule.resume();
  // Each resume reads at once, making 1 + 2 reads.
  expect(read).toHaveBeenCalledTimes(3);
  // Both pending reads now ask for a timer. The second replaces the first, so only one more read
  // follows.
  for (const answer of waiting) answer(true);
  await pass(30);
  expect(read).toHaveBeenCalledTimes(4);
});
