import { PermissionsAndroid, Platform } from "react-native";
import { askForNotifications, serializeAndroidPermissionRequest } from "./androidPermissions.android";

test("permission requests wait for each other, and a failed one doesn't block the next", async () => {
  const asked: string[] = [];
  let answer = () => {};
  const first = serializeAndroidPermissionRequest(async () => {
    asked.push("notices");
    await new Promise<void>((resolve) => (answer = resolve));
    throw new Error("closed");
  });
  const second = serializeAndroidPermissionRequest(async () => asked.push("camera"));
  await Promise.resolve();
  expect(asked).toEqual(["notices"]);
  answer();
  await expect(first).rejects.toThrow("closed");
  await second;
  expect(asked).toEqual(["notices", "camera"]);
});

test.each([
  [32, false, undefined],
  [33, true, undefined],
  [33, false, "denied"],
  ["34", false, "denied"],
])("on Android API %s, with the permission: %s, the result is %s", async (version, isAllowed, answer) => {
  jest.spyOn(Platform, "Version", "get").mockReturnValue(version as string);
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(isAllowed);
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
  expect(await askForNotifications()).toBe(answer);
});
