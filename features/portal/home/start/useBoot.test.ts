/*
 * Checks with fake timers when `useBoot` ends the splash, by counting the calls of `complete`.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useUser } from "core/session/UserProvider";
import { Image } from "expo-image";
import { useBoot } from "./useBoot";

jest.mock("core/session/UserProvider");
jest.mock("expo-image", () => ({ Image: { prefetch: jest.fn() } }));

const complete = jest.fn();
const picture = "https://selvara.test/sea.jpg";

beforeEach(() => {
  jest.useFakeTimers();
  complete.mockClear();
  // Has just the two fields that `useBoot` reads, hence the cast.
  const session = { shouldShowPortalBootLoader: true, completePortalBootLoader: complete };
  jest.mocked(useUser).mockReturnValue(session as unknown as ReturnType<typeof useUser>);
});

const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

test("the splash closes once the portal has its layout and its picture has loaded or failed", async () => {
  // Replaced by the promise's own `reject` on the next line, so that the test chooses when the
  // download fails.
  let fail = (_: Error) => {};
  jest.mocked(Image.prefetch).mockReturnValue(new Promise((_, reject) => (fail = reject)));
  const { result } = await renderHook(() => useBoot(picture, false));
  await act(async () => result.current.markLaidOut());
  await wait(500);
  expect(complete).not.toHaveBeenCalled();
  await act(async () => fail(new Error("Offline")));
  // Lets the animation frame pass that precedes the call. Only 520 ms are over by now, so the
  // limit of 2000 can't have caused it.
  await wait(20);
  expect(complete).toHaveBeenCalledTimes(1);
});

test("the splash closes after two seconds at the latest", async () => {
  // Still loading and never laid out, so only the time limit can end the splash.
  await renderHook(() => useBoot(undefined, true));
  await wait(1900);
  expect(complete).not.toHaveBeenCalled();
  await wait(100);
  expect(complete).toHaveBeenCalledTimes(1);
});
