/*
 * Checks the timing of `useTypingIndicator` with fake timers and a mocked socket. The steps build
 * on each other: one hook instance and one clock run through the whole test.
 */
import { renderHook } from "@testing-library/react-native";
import { useWebSocket } from "core/realtime";
import { useTypingIndicator } from "./useTypingIndicator";

jest.mock("core/realtime", () => ({ useWebSocket: jest.fn() }));
const send = jest.fn();
jest.mocked(useWebSocket).mockReturnValue({ sendTypingIndicator: send } as never);

test("sends typing indicators while the text grows, and only to people", async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook((peerId: number | undefined) => useTypingIndicator(peerId), {
    initialProps: 5,
  });
  // Compares all calls since the last check, then clears them for the next one.
  const expectSent = (...frames: [number, boolean][]) => {
    expect(send.mock.calls).toEqual(frames);
    send.mockClear();
  };
  for (const text of ["H", "Hi"]) {
    result.current(text);
    jest.advanceTimersByTime(100);
  }
  expectSent();
  // "Hi" came at 100 ms, so its timers are due at 220 and 1700. This step ends at 1699.
  jest.advanceTimersByTime(1499);
  expectSent([5, true]);
  jest.advanceTimersByTime(1);
  expectSent([5, false]);
  result.current(" ");
  expectSent([5, false]);

  result.current("Hi again");
  await rerender(6);
  jest.advanceTimersByTime(5000);
  expectSent();
  await rerender(undefined); // the assistant
  result.current("Hello");
  jest.advanceTimersByTime(5000);
  expectSent();
  jest.useRealTimers();
});
