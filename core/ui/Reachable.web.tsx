/*
 * Sets the browser's `inert` property on the view, which takes everything inside it out of the tab
 * order.
 */
import { useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import type { ReachableProps } from "./Reachable.types";

/** See the version for phones. */
export function Reachable({ isReachable, ...view }: ReachableProps) {
  const part = useRef<View>(null);
  // A layout effect runs before painting, so no visible frame has the old state.
  useLayoutEffect(() => {
    const element = part.current as unknown as HTMLElement;
    element.inert = !isReachable;
  }, [isReachable]);
  return <View ref={part} {...view} aria-hidden={!isReachable} />;
}
