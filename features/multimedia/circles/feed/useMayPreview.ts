import { useIsInFront } from "core/frame/useIsInFront";
import { useIsSeen } from "core/navigation/useIsSeen";
import { watchConnectivity } from "platform/reachability";
import type { Connectivity } from "platform/reachability.types";
import { useEffect, useState } from "react";
import { Platform } from "react-native";

/** Videos play by themselves only before somebody's eyes, and where they cost nothing. */
export function useMayPreview(): boolean {
  const [isOnWifi, setOnWifi] = useState(false);
  useEffect(() => watchConnectivity((connectivity) => setOnWifi(isWifi(connectivity))), []);
  const isInFront = useIsInFront();
  const isSeen = useIsSeen();
  return isOnWifi && isInFront && isSeen;
}

/** Most browsers don't tell, and most of them stand on a desk. */
const isWifi = ({ isConnected, connectionType }: Connectivity) =>
  isConnected && (connectionType === "wifi" || (Platform.OS === "web" && connectionType === "unknown"));
