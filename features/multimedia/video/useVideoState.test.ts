/*
 * Checks that a reported failure outlasts later loading reports and that a retry clears it.
 */
import { act, renderHook } from "@testing-library/react-native";
import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { useVideoState } from "./useVideoState";

// The hook reads the language, so the texts have to be ready first.
beforeAll(textsReady);

test("an error stays until the next attempt, whatever else the player reports", async () => {
  // Keeps the expected failure out of the test output.
  jest.spyOn(log, "failure").mockReturnValue();
  const { result } = await renderHook(useVideoState);
  expect(result.current.isLoading).toBe(true);
  await act(async () => {
    result.current.onFailure("net::ERR_INTERNET_DISCONNECTED");
    result.current.onBuffering(false); // phones report the end of loading after an error
  });
  // Any string will do, because the message depends on the language and may be "".
  expect(result.current).toMatchObject({ isLoading: false, failure: expect.any(String) });

  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ isLoading: true });
  expect(result.current.failure).toBeUndefined();
});
