/*
 * Checks that `openCrashKit` gives up before the second `require` when the list of Firebase apps
 * is empty.
 */
import { openCrashKit } from "./crashKit";

const mockImportKit = jest.fn();
jest.mock("@react-native-firebase/app", () => ({ getApps: () => [] }));
jest.mock("@react-native-firebase/crashlytics", () => mockImportKit());

test("a build without a configuration never loads the kit, whose import would end the app", () => {
  expect(openCrashKit()).toBeUndefined();
  expect(mockImportKit).not.toHaveBeenCalled();
});
