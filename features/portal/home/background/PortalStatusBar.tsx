import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "react-native";
import { useGround } from "./ground";

/** Status bar text that is readable on the portal's background, which extends behind the bar. */
export function PortalStatusBar() {
  const { isDark } = useGround();
  return useIsFocused() ? <StatusBar barStyle={isDark ? "light-content" : "dark-content"} /> : null;
}
