/*
 * Checks that the push module stays unloaded without a configuration, and that it filters out
 * other users' messages. Both Firebase packages are mocked, and `mockApps` decides whether a
 * configuration seems to exist. The tests share this array, so the one that needs it empty has to
 * come first.
 */
import { openPushModule } from "./pushes";
import type { Push } from "./pushes.types";

const mockApps: object[] = [];
/**
 * Jest moves `jest.mock` above the imports and only lets factories use outer variables whose names
 * start with `mock`.
 */
const mockImportKit = jest.fn();
jest.mock("@react-native-firebase/app", () => ({ getApps: () => mockApps }));
// The factory runs when the package is first required, so a call of `mockImportKit` reveals the
// import.
jest.mock("@react-native-firebase/messaging", () => mockImportKit());

test("a build without a configuration doesn't import the native module, which would crash the app", () => {
  expect(openPushModule(() => true)).toBeUndefined();
  expect(mockImportKit).not.toHaveBeenCalled();
});

test("no listener receives push notifications for another user", async () => {
  const arrivals: ((push: Push) => unknown)[] = [];
  const listen = (_: object, listener: (push: Push) => unknown) => arrivals.push(listener);
  const [others, own] = [{ data: { recipientId: "1" } }, { data: { recipientId: "2" } }];
  const getInitialNotification = jest.fn().mockResolvedValueOnce(others).mockResolvedValueOnce(own);
  // One app is enough to pass the check for a configuration.
  mockApps.push({});
  mockImportKit.mockReturnValue({
    getMessaging: () => ({}),
    AuthorizationStatus: {},
    onMessage: listen,
    setBackgroundMessageHandler: listen,
    onNotificationOpenedApp: listen,
    getInitialNotification,
  });
  const pushModule = openPushModule(({ data }) => data?.recipientId === "2");
  const listener = jest.fn();
  pushModule?.onMessage(listener);
  pushModule?.onBackgroundMessage(listener);
  pushModule?.onOpened(listener);
  // Three listeners get two pushes each. Of these six calls, only the three with recipient 2 may
  // get through.
  for (const arrive of arrivals) for (const push of [others, own]) await arrive(push);
  expect(listener.mock.calls).toEqual([[own], [own], [own]]);
  expect([await pushModule?.getFirstOpened(), await pushModule?.getFirstOpened()]).toEqual([null, own]);
});
