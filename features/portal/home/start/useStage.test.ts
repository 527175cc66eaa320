/*
 * Follows `useStage` through its stages with fake timers, on Android and on the default platform.
 */
import { act, renderHook } from "@testing-library/react-native";
import { Platform } from "react-native";
import { useStage } from "./useStage";

beforeEach(() => {
  jest.useFakeTimers();
  // Missing in the test environment.
  globalThis.requestIdleCallback = (goOn) => setTimeout(goOn, 50) as unknown as number;
  globalThis.cancelIdleCallback = clearTimeout;
});
// Also puts `Platform.OS` back, on which the second test relies.
afterEach(() => jest.restoreAllMocks());

const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
const show = () =>
  renderHook(({ isBooting }: { isBooting: boolean }) => useStage(isBooting), {
    initialProps: { isBooting: false },
  });

test("Android renders the portal in stages, and again after a sign-in", async () => {
  jest.replaceProperty(Platform, "OS", "android");
  const { result, rerender } = await show();
  expect(result.current).toBe("shell");
  // The idle callback takes 50 ms and the first pause is 0. The next stage needs 50 + 350 = 400
  // ms, within the 500 below.
  await wait(100);
  expect(result.current).toBe("light");
  await wait(500);
  expect(result.current).toBe("full");

  // No stage is scheduled while booting, however long it lasts.
  await rerender({ isBooting: true });
  await wait(5000);
  expect(result.current).toBe("shell");
});

test("other platforms render everything at once", async () => {
  const { result } = await show();
  expect(result.current).toBe("full");
});
