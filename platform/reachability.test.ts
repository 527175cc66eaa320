/*
 * Feeds made-up network events into the reachability functions and checks what their listeners
 * receive. The mocked NetInfo hands its listener to `emit`, through which the tests play the part
 * of the phone.
 */
import { watchArrival, watchConnectivity } from "./reachability";

/**
 * Holds the listener registered last, so a test must start watching before it emits.
 */
let emit = (_: object) => {};
jest.mock("@react-native-community/netinfo", () => ({
  // Needed because the tested module calls it while loading.
  configure: () => {},
  addEventListener: (listener: typeof emit) => {
    emit = listener;
    return () => {};
  },
}));

test("fires on a reconnect or a change of the network, but not when more details become known", () => {
  const arrive = jest.fn();
  watchArrival(arrive);
  const arrivalsAfter = (type: string, isConnected: boolean | null = true, isInternetReachable = true) => {
    arrive.mockClear();
    emit({ type, isConnected, isInternetReachable });
    return arrive.mock.calls.length;
  };
  // Null counts as connected, so "unknown" is remembered as the network. The next event, wifi, is
  // therefore no arrival.
  expect(arrivalsAfter("unknown", null)).toBe(0);
  expect(arrivalsAfter("wifi", true, false)).toBe(0);
  expect(arrivalsAfter("wifi")).toBe(0);
  expect(arrivalsAfter("cellular")).toBe(1);
  expect(arrivalsAfter("none", false)).toBe(0);
  // The same network as before the interruption, but "none" came in between, so it counts as an
  // arrival.
  expect(arrivalsAfter("cellular")).toBe(1);
});

test("a phone that can't reach Google counts as online, one without a network doesn't", () => {
  const listener = jest.fn();
  watchConnectivity(listener);
  emit({ type: "wifi", isConnected: true, isInternetReachable: false });
  emit({ type: "none", isConnected: false, isInternetReachable: false });
  expect(listener.mock.calls.flat()).toEqual([
    { isConnected: true, isInternetReachable: null, connectionType: "wifi" },
    { isConnected: false, isInternetReachable: null, connectionType: "none" },
  ]);
});
