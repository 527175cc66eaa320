/*
 * Props shared by the phone and web versions of `Reachable`.
 */
import type { ViewProps } from "react-native";

export interface ReachableProps extends ViewProps {
  isReachable: boolean;
}
