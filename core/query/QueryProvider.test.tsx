/*
 * Feeds connectivity reports through the mounted provider and checks that the query library and
 * the app's own network status both follow them. Unknown reachability counts as online.
 */
import { onlineManager } from "@tanstack/react-query";
import { render } from "@testing-library/react-native";
import { getNetworkRuntimeSnapshot } from "core/network/networkHealth";
import * as reachability from "platform/reachability";
import { QueryProvider } from "./QueryProvider";

test("queries are paused only while the device is certainly offline", async () => {
  // Replaced by the provider's real listener once it subscribes on mount, which it does only with
  // the query layer enabled.
  let emit: Parameters<typeof reachability.watchConnectivity>[0] = () => {};
  jest.spyOn(reachability, "watchConnectivity").mockImplementation((listener) => {
    emit = listener;
    return () => {};
  });
  await render(<QueryProvider />);
  const statusAfter = (isConnected: boolean, isInternetReachable: boolean | null) => {
    emit({ isConnected, isInternetReachable, connectionType: "wifi" });
    return [onlineManager.isOnline(), getNetworkRuntimeSnapshot().status];
  };
  expect(statusAfter(true, null)).toEqual([true, "healthy"]);
  expect(statusAfter(true, false)).toEqual([false, "offline"]);
  // Follows an offline report, hence "reconnecting" and not "healthy". Queries already run again
  // by then.
  expect(statusAfter(true, true)).toEqual([true, "reconnecting"]);
  expect(statusAfter(false, null)).toEqual([false, "offline"]);
});
