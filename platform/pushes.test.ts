import { openPushKit } from "./pushes";

const mockImportKit = jest.fn();
jest.mock("@react-native-firebase/app", () => ({ getApps: () => [] }));
jest.mock("@react-native-firebase/messaging", () => mockImportKit());

test("a build without a configuration never loads the kit, whose import would end the app", () => {
  expect(openPushKit(() => true)).toBeUndefined();
  expect(mockImportKit).not.toHaveBeenCalled();
});
