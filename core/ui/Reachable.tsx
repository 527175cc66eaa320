import { View } from "react-native";
import type { ReachableProps } from "./Reachable.types";

/**
 * Part of a screen that can be disabled while it is still rendered: neither keyboard nor screen readers reach it then.
 */
export const Reachable = ({ isReachable, ...view }: ReachableProps) => (
  <View {...view} aria-hidden={!isReachable} />
);
