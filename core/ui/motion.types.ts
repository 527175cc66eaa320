import type { ViewStyle } from "react-native";

type Look = Pick<ViewStyle, "opacity" | "transform">;

/** A movement that needs no script while it runs. Times are in milliseconds. */
export interface Motion {
  from?: Look;
  to: Look;
  duration: number;
  delay?: number;
  easing?: "ease-out" | "ease-in-out" | "linear";
  /** Goes there and back without end; or there, and there "again" from the start. */
  isEndless?: boolean | "again";
  /** Goes there and back so many times. */
  times?: number;
  /** What goes there and back without end rests so long before each new round. */
  rest?: number;
}

/** Styles of a `MovingView`. Make them once, outside components. */
export type CreateMotions = <Name extends string>(motions: Record<Name, Motion>) => Record<Name, ViewStyle>;
