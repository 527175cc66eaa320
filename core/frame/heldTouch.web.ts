let isHeld = false;

/** As on phones, but set only by whoever takes a touch: it is free again when the finger or the mouse lets go. */
export const heldTouch = {
  get: () => isHeld,
  set(value: boolean) {
    isHeld = value;
  },
};
