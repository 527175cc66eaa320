import NetInfo from "@react-native-community/netinfo";
import type { ReadConnectionType, WatchArrival, WatchConnectivity } from "./reachability.types";

export const watchConnectivity: WatchConnectivity = (listener) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable, type }) =>
    listener({
      isConnected: isConnected !== false, // null at the very start
      isInternetReachable: isInternetReachable ?? null,
      connectionType: type,
    }),
  );

export const watchArrival: WatchArrival = (listener) => {
  let latest: string | undefined;
  return watchConnectivity(({ isConnected, connectionType }) => {
    const network = isConnected ? connectionType : "none";
    // The first one was there already, and at the very start nobody knows it.
    const isArrival = latest && latest !== "unknown" && network !== latest && isConnected;
    latest = network;
    if (isArrival) listener();
  });
};

export const readConnectionType: ReadConnectionType = async () => (await NetInfo.fetch()).type;
