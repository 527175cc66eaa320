import { findSwipeTarget } from "./findSwipeTarget";

test.each([
  ["portal", -20, -100, undefined], // too short and too slow
  ["portal", -30, -100, "widgets"],
  ["portal", -10, -300, "widgets"], // a flick
  ["portal", 200, 900, undefined], // no page on this side
  ["widgets", 24, 0, "portal"],
  ["widgets", -200, -900, undefined],
] as const)("on %s a swipe of %d points at %d points per second leads to %s", (page, way, speed, target) => {
  expect(findSwipeTarget(page, way, speed)).toBe(target);
});
