/*
 * Drives the network state through its public functions on a fake clock and checks the resulting
 * status. The state belongs to the module and outlives a test, so it is brought back to healthy
 * before each one.
 */
import {
  clearNetworkFailure,
  getNetworkRuntimeSnapshot,
  type NetworkRuntimeSnapshot,
  reportNetworkFailure,
  subscribeNetworkRuntime,
  updateNetworkConnectivity,
} from "./networkHealth";

/**
 * Last status published to the subscriber. It also proves that expiry is announced without anyone
 * asking for a snapshot.
 */
let heard: NetworkRuntimeSnapshot["status"];

beforeEach(() => {
  jest.useFakeTimers();
  subscribeNetworkRuntime(({ status }) => {
    heard = status;
  });
  updateNetworkConnectivity({ isConnected: true, isInternetReachable: null });
  clearNetworkFailure();
  // Outlasts the 4 seconds of "reconnecting" that start if the previous state was offline.
  jest.advanceTimersByTime(5000);
});

test("two failures make the connection unstable until the first one expires after 30 seconds", () => {
  reportNetworkFailure("timeout");
  expect(heard).toBe("healthy");
  jest.advanceTimersByTime(10_000);
  reportNetworkFailure("timeout");
  expect(heard).toBe("unstable");
  expect(getNetworkRuntimeSnapshot().showVpnHint).toBe(true);
  jest.advanceTimersByTime(19_000);
  expect(heard).toBe("unstable");
  // Now at 30.1 seconds: the first failure has expired, and the second, 20.1 seconds old, isn't
  // enough alone.
  jest.advanceTimersByTime(1100);
  expect(heard).toBe("healthy");
});

test("shows 'reconnecting' briefly after an outage, and still counts its failures", () => {
  updateNetworkConnectivity({ isInternetReachable: false });
  reportNetworkFailure("network");
  reportNetworkFailure("ws_reconnect");
  expect(getNetworkRuntimeSnapshot()).toMatchObject({ status: "offline", showVpnHint: false });
  updateNetworkConnectivity({ isInternetReachable: true });
  expect(heard).toBe("reconnecting");
  // The reconnecting time is over, but both failures are only 4 seconds old. They expire at 30
  // seconds, within the next step of 27.
  jest.advanceTimersByTime(4000);
  expect(heard).toBe("unstable");
  jest.advanceTimersByTime(27_000);
  expect(heard).toBe("healthy");
});
