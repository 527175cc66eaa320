/*
 * With no Firebase apps, `openCrashReporter` must return undefined, and the mock factory of the
 * second package must never run.
 */
import { openCrashReporter } from "./crashReporter";

const mockImportKit = jest.fn();
jest.mock("@react-native-firebase/app", () => ({ getApps: () => [] }));
jest.mock("@react-native-firebase/crashlytics", () => mockImportKit());

test("a build without a configuration doesn't import the native module, which would crash the app", () => {
  expect(openCrashReporter()).toBeUndefined();
  expect(mockImportKit).not.toHaveBeenCalled();
});
