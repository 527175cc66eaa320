import type { ViewStyle } from "react-native";

type Look = Pick<ViewStyle, "opacity" | "transform">;

/** An animation that runs natively, without JavaScript. Times are in milliseconds. */
export interface Motion {
  from?: Look;
  to: Look;
  duration: number;
  delay?: number;
  easing?: "ease-out" | "ease-in-out" | "linear";
  /** Repeats forever: back and forth, or with "again" from the start. */
  isEndless?: boolean | "again";
  /** Goes back and forth this many times. */
  times?: number;
  /** Pause before each repetition of an endless animation. */
  rest?: number;
}

/** Creates styles for a `MovingView`. Call it once, outside of components. */
export type CreateMotions = <Name extends string>(motions: Record<Name, Motion>) => Record<Name, ViewStyle>;
