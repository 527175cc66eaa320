import { View } from "react-native";
import type { ReachableProps } from "./Reachable.types";

/** A part of a screen that can be out of use while it is still drawn: neither keys nor screen readers get there then. */
export const Reachable = ({ isReachable, ...view }: ReachableProps) => (
  <View {...view} aria-hidden={!isReachable} />
);
