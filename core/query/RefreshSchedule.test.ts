import { RefreshSchedule } from "./RefreshSchedule";

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, "random").mockReturnValue(0);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

test("asks less and less often while it fails, and as before once it succeeds", async () => {
  const answers = [false, false, false, false, true, true];
  const read = jest.fn(async () => answers.shift() ?? true);
  new RefreshSchedule().start(read);
  for (const [index, seconds] of [30, 60, 120, 240, 240, 30].entries()) {
    await pass(seconds - 1);
    expect(read).toHaveBeenCalledTimes(index);
    await pass(1);
    expect(read).toHaveBeenCalledTimes(index + 1);
  }
});

test("rests out of sight, asks at once on return, and never goes on twice", async () => {
  const waiting: ((isDone: boolean) => void)[] = [];
  const read = jest.fn(() => new Promise<boolean>((resolve) => waiting.push(resolve)));
  const schedule = new RefreshSchedule();
  schedule.start(read);
  await pass(30);
  schedule.stop();
  waiting.shift()?.(false);
  await pass(1000);
  expect(read).toHaveBeenCalledTimes(1);

  schedule.resume();
  schedule.resume();
  expect(read).toHaveBeenCalledTimes(3);
  for (const answer of waiting) answer(true);
  await pass(30);
  expect(read).toHaveBeenCalledTimes(4);
});
