import NetInfo from "@react-native-community/netinfo";
import type { ReadConnectionType, WatchConnectivity } from "./reachability.types";

export const watchConnectivity: WatchConnectivity = (listener) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable, type }) =>
    listener({
      isConnected: isConnected !== false, // null at the very start
      isInternetReachable: isInternetReachable ?? null,
      connectionType: type,
    }),
  );

export const readConnectionType: ReadConnectionType = async () => (await NetInfo.fetch()).type;
