import { renderHook } from "@testing-library/react-native";
import { crashReportingService } from "./crashReportingService";
import { useCrashReports } from "./useCrashReports";

jest.mock("platform/crashKit", () => ({ openCrashKit: () => undefined }));

type Handler = (error: unknown, isFatal?: boolean) => void;

test("uncaught errors are recorded and still reach the platform, which has its own handler back afterwards", async () => {
  const record = jest.spyOn(crashReportingService, "recordError").mockReturnValue();
  const platformHandler = jest.fn();
  let handler: Handler = platformHandler;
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
