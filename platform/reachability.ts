import NetInfo from "@react-native-community/netinfo";
import type { ReadConnectionType, WatchArrival, WatchConnectivity } from "./reachability.types";

// Phones judge the internet by whether Google answers. Where it can't be reached our server still may.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const watchConnectivity: WatchConnectivity = (listener) =>
  NetInfo.addEventListener(({ isConnected, type }) =>
    listener({
      isConnected: isConnected !== false, // null at the very start
      isInternetReachable: null,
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
