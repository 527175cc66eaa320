import { useIsAppActive } from "core/frame/useIsAppActive";
import { useIsSeen } from "core/navigation/useIsSeen";
import { watchConnectivity } from "platform/reachability";
import type { Connectivity } from "platform/reachability.types";
import { useEffect, useState } from "react";
import { Platform } from "react-native";

/** Previews play only while the screen is visible and on Wi-Fi. */
export function useMayPreview(): boolean {
  const [isOnWifi, setOnWifi] = useState(false);
  useEffect(() => watchConnectivity((connectivity) => setOnWifi(isWifi(connectivity))), []);
  const isInFront = useIsAppActive();
  const isSeen = useIsSeen();
  return isOnWifi && isInFront && isSeen;
}

/** Most browsers don't report the connection type; they count as Wi-Fi, because most are desktops. */
const isWifi = ({ isConnected, connectionType }: Connectivity) =>
  isConnected && (connectionType === "wifi" || (Platform.OS === "web" && connectionType === "unknown"));
