/*
 * Checks the functions that derive a new background from an old one: stepping through slides,
 * switching the slideshow, and adding or removing pictures. They leave their input unchanged, so
 * the tests can share one starting value.
 */
import {
  addSlide,
  createBackground,
  getShown,
  removeSlide,
  showNextSlide,
  switchSlideshow,
} from "./backgrounds";
import { getPresetUris } from "./wallpapers";

jest.mock("platform/pictures", () => ({
  getPictureAddress: ({ testUri }: { testUri: string }) => `https://selvara.app/${testUri}`,
}));

const two = { ...createBackground("#FFFFFF", "color", true), slides: ["a", "b"] };

test("the slideshow repeats, and its first slide remains when it is turned off", () => {
  const second = showNextSlide(two);
  expect(getShown(second)).toEqual({ value: "b", type: "image" });
  expect(getShown(showNextSlide(second)).value).toBe("a");

  // Turning the slideshow off and on goes back from "b" to "a". Turned off again, "a" stays as the
  // fixed background in place of the color.
  const restarted = switchSlideshow(switchSlideshow(second, false), true);
  expect(getShown(restarted)).toEqual({ value: "a", type: "image" });
  expect(getShown(switchSlideshow(restarted, false))).toEqual({ value: "a", type: "image" });
});

test("a slide can't be added twice", () => {
  // A duplicate returns the very same object, not an equal copy.
  expect(addSlide(two, "b")).toBe(two);
  expect(addSlide(two, "c").slides).toEqual(["a", "b", "c"]);
});

// Removing the only slide brings back the presets. A removed fixed background is replaced by the
// remaining slide only while the slideshow is off.
test.each([
  ["the current slide", { slide: 1 }, "b", { slides: ["a"], slide: 0, value: "#FFFFFF" }],
  ["the only slide", { slides: ["a"] }, "a", { slides: getPresetUris(), value: "#FFFFFF" }],
  [
    "the fixed background",
    { value: "a", isSlideshowOn: false },
    "a",
    { slides: ["b"], value: "b", type: "image" },
  ],
  ["the fixed background during a slideshow", { value: "a" }, "a", { slides: ["b"], value: "a" }],
])("removes %s", (_what, change, uri, expected) => {
  expect(removeSlide({ ...two, ...change }, uri)).toMatchObject(expected);
});
