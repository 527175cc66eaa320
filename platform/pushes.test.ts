import { openPushKit } from "./pushes";
import type { Push } from "./pushes.types";

const mockApps: object[] = [];
const mockImportKit = jest.fn();
jest.mock("@react-native-firebase/app", () => ({ getApps: () => mockApps }));
jest.mock("@react-native-firebase/messaging", () => mockImportKit());

test("a build without a configuration doesn't import the native module, which would crash the app", () => {
  expect(openPushKit(() => true)).toBeUndefined();
  expect(mockImportKit).not.toHaveBeenCalled();
});

test("no listener receives push notifications for another user", async () => {
  const arrivals: ((push: Push) => unknown)[] = [];
  const listen = (_: object, listener: (push: Push) => unknown) => arrivals.push(listener);
  const [others, own] = [{ data: { recipientId: "1" } }, { data: { recipientId: "2" } }];
  const getInitialNotification = jest.fn().mockResolvedValueOnce(others).mockResolvedValueOnce(own);
  mockApps.push({});
  mockImportKit.mockReturnValue({
    getMessaging: () => ({}),
    AuthorizationStatus: {},
    onMessage: listen,
    setBackgroundMessageHandler: listen,
    onNotificationOpenedApp: listen,
    getInitialNotification,
  });
  const kit = openPushKit(({ data }) => data?.recipientId === "2");
  const hear = jest.fn();
  kit?.onMessage(hear);
  kit?.onBackgroundMessage(hear);
  kit?.onOpened(hear);
  for (const arrive of arrivals) for (const push of [others, own]) await arrive(push);
  expect(hear.mock.calls).toEqual([[own], [own], [own]]);
  expect([await kit?.getFirstOpened(), await kit?.getFirstOpened()]).toEqual([null, own]);
});
