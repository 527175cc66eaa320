/*
 * Mounts the hook over a fake `ErrorUtils` and calls the global handler by hand, to check that
 * errors are recorded, still reach the earlier handler, and that unmounting puts that one back.
 */
import { renderHook } from "@testing-library/react-native";
import { crashReportingService } from "./crashReportingService";
import { useCrashReports } from "./useCrashReports";

jest.mock("platform/crashReporter", () => ({ openCrashReporter: () => undefined }));

type Handler = (error: unknown, isFatal?: boolean) => void;

test("uncaught errors are recorded and passed on to the platform's handler, which is restored on unmount", async () => {
  const record = jest.spyOn(crashReportingService, "recordError").mockReturnValue();
  const platformHandler = jest.fn();
  let handler: Handler = platformHandler;
  // Must be in place before the hook mounts. `handler` is the global slot: once mounted, it holds
  // the hook's function, so the calls below go through the hook.
  Object.assign(globalThis, {
    ErrorUtils: { getGlobalHandler: () => handler, setGlobalHandler: (next: Handler) => (handler = next) },
  });

  const { unmount } = await renderHook(() => useCrashReports(42));
  handler("boom", true);
  handler("bang");
  expect(record.mock.calls).toEqual([
    ["boom", "fatal_js"],
    ["bang", "js_error"],
  ]);
  expect(platformHandler.mock.calls).toEqual([
    ["boom", true],
    ["bang", undefined],
  ]);

  await unmount();
  expect(handler).toBe(platformHandler);
});
