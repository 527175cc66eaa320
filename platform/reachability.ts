import NetInfo from "@react-native-community/netinfo";
import type { ReadConnectionType, WatchArrival, WatchConnectivity } from "./reachability.types";

// Phones check the internet connection by a request to Google. Our server may be reachable even if Google isn't.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const watchConnectivity: WatchConnectivity = (listener) =>
  NetInfo.addEventListener(({ isConnected, type }) =>
    listener({
      isConnected: isConnected !== false, // null right after the start
      isInternetReachable: null,
      connectionType: type,
    }),
  );

export const watchArrival: WatchArrival = (listener) => {
  let latest: string | undefined;
  return watchConnectivity(({ isConnected, connectionType }) => {
    const network = isConnected ? connectionType : "none";
    // The first event describes the network that was already there; right after the start it is unknown.
    const isArrival = latest && latest !== "unknown" && network !== latest && isConnected;
    latest = network;
    if (isArrival) listener();
  });
};

export const readConnectionType: ReadConnectionType = async () => (await NetInfo.fetch()).type;
