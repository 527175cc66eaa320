import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "react-native";
import { useGround } from "./ground";

/** The portal's background lies behind the phone's own bar too, whose letters follow it. */
export function PortalStatusBar() {
  const { isDark } = useGround();
  return useIsFocused() ? <StatusBar barStyle={isDark ? "light-content" : "dark-content"} /> : null;
}
