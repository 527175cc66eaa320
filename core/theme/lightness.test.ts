/*
 * Pins down the limits of the lightness check, for single colours and for gradients.
 */
import { isColorLight, isGradientLight } from "./lightness";

// The threshold 0.72 lies between two neighbouring greys: #DDDDDD has a luminance of about 0.723,
// #DCDCDC about 0.716. Pure green just misses it with 0.7152.
test.each([
  ["#FFFFFF", true],
  [" fff ", true],
  ["#FFFF00", true],
  ["#00FF00", false],
  ["#808080", false],
  ["#DDDDDD", true],
  ["#DCDCDC", false],
  ["#FFFFFFFF", false], // semi-transparent, so the result depends on the background
  ["#FFFFF", false],
  ["white", false],
  ["zzffff", false],
  ["", false],
  [undefined, false],
])("the colour %s is light: %s", (color, isLight) => {
  expect(isColorLight(color)).toBe(isLight);
});

// Exactly half is enough; empty parts don't count, but invalid colours count as not light.
test.each([
  ["#F2EFE6|#E9E5DA", true],
  ["#fff|#000", true],
  ["#fff|#000| #000 |", false],
  ["#fff|sunrise", true],
  ["|", false],
])("the gradient %s is light: %s", (gradient, isLight) => {
  expect(isGradientLight(gradient)).toBe(isLight);
});
