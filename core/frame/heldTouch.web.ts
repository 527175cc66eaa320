let isHeld = false;

/**
 * Like on phones, except that only the component that takes the touch sets it; it ends when the finger or mouse is
 * released.
 */
export const heldTouch = {
  get: () => isHeld,
  set(value: boolean) {
    isHeld = value;
  },
};
