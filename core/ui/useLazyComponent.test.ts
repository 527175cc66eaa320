/*
 * Lets the first load fail and checks that the hook tries again by itself.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useLazyComponent } from "./useLazyComponent";

const Piece = () => null;

test("a component opened while offline loads when the connection returns", async () => {
  jest.useFakeTimers();
  jest.spyOn(console, "warn").mockImplementation();
  const load = jest.fn(async () => Piece);
  load.mockRejectedValueOnce(new Error("offline"));
  const { result } = await renderHook(() => useLazyComponent(load, true));
  // The failure is rendered when `act` ends, so the 2000 ms until the next attempt fall into the
  // second block.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toBe(Piece);
});
