import { watchArrival, watchConnectivity } from "./reachability";

let tell = (_: object) => {};
jest.mock("@react-native-community/netinfo", () => ({
  configure: () => {},
  addEventListener: (listener: typeof tell) => {
    tell = listener;
    return () => {};
  },
}));

test("a device arrives when it gets a network back or another one, not when it only learns more of it", () => {
  const arrive = jest.fn();
  watchArrival(arrive);
  const arrivalsAfter = (type: string, isConnected: boolean | null = true, isInternetReachable = true) => {
    arrive.mockClear();
    tell({ type, isConnected, isInternetReachable });
    return arrive.mock.calls.length;
  };
  expect(arrivalsAfter("unknown", null)).toBe(0);
  expect(arrivalsAfter("wifi", true, false)).toBe(0);
  expect(arrivalsAfter("wifi")).toBe(0);
  expect(arrivalsAfter("cellular")).toBe(1);
  expect(arrivalsAfter("none", false)).toBe(0);
  expect(arrivalsAfter("cellular")).toBe(1);
});

test("a phone that can't reach Google is online all the same, and one without a network isn't", () => {
  const hear = jest.fn();
  watchConnectivity(hear);
  tell({ type: "wifi", isConnected: true, isInternetReachable: false });
  tell({ type: "none", isConnected: false, isInternetReachable: false });
  expect(hear.mock.calls.flat()).toEqual([
    { isConnected: true, isInternetReachable: null, connectionType: "wifi" },
    { isConnected: false, isInternetReachable: null, connectionType: "none" },
  ]);
});
