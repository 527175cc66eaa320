import { createElement, type ReactElement, type Ref, useImperativeHandle, useState } from "react";

type Heard = Record<string, unknown>;

/**
 * A gesture is an object with the calls on its builder: `Gesture.Pan().enabled(true)` is `{ kind: "Pan", enabled: true
 * }`.
 */
function build(kind: string) {
  const heard: Heard = { kind };
  const builder: object = new Proxy(heard, {
    get: (_, name: string) =>
      name in heard
        ? heard[name]
        : (value: unknown) => {
            heard[name] = value;
            return builder;
          },
  });
  return builder;
}

const Gesture = new Proxy(
  { Simultaneous: (...gestures: object[]) => gestures },
  { get: (known, kind: string) => Object(known)[kind] ?? (() => build(kind)) },
);

let count = 0;

/** All draggable elements are placed in one row. `Phone.drag` drops an element at the position of another. */
function GestureDetector({
  gesture,
  children,
}: {
  gesture: object;
  children: ReactElement<{ ref?: Ref<object> }>;
}) {
  const [x] = useState(() => 100 * ++count);
  useImperativeHandle(children.props.ref, () => ({
    measureInWindow: (callback: (...frame: number[]) => void) => callback(x, 0, 60, 60),
  }));
  return createElement("Gesture", { gesture, x }, children);
}

export const gestureHandler = { Gesture, GestureDetector };
export const worklets = {
  scheduleOnRN: (act: (...words: unknown[]) => void, ...words: unknown[]) => act(...words),
};
export const reanimated = {
  withTiming(value: number, { duration = 300 } = {}, onEnd?: (isWhole: boolean) => void) {
    if (onEnd) setTimeout(() => onEnd(true), duration);
    return value;
  },
};
