import { watchArrival, watchConnectivity } from "./reachability";

let tell = (_: object) => {};
jest.mock("@react-native-community/netinfo", () => ({
  configure: () => {},
  addEventListener: (listener: typeof tell) => {
    tell = listener;
    return () => {};
  },
}));

test("fires on a reconnect or a change of the network, but not when more details become known", () => {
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

test("a phone that can't reach Google counts as online, one without a network doesn't", () => {
  const hear = jest.fn();
  watchConnectivity(hear);
  tell({ type: "wifi", isConnected: true, isInternetReachable: false });
  tell({ type: "none", isConnected: false, isInternetReachable: false });
  expect(hear.mock.calls.flat()).toEqual([
    { isConnected: true, isInternetReachable: null, connectionType: "wifi" },
    { isConnected: false, isInternetReachable: null, connectionType: "none" },
  ]);
});
