/*
 * Runs both layout hooks against one mocked window, since the column count depends on whether the
 * font is large.
 */
import { renderHook } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { useColumns } from "./useColumns";
import { useLargeFont } from "./useLargeFont";

// The limit is 300 points after dividing by the font scale: 360 / 1.3 is about 277, so large; 430
// / 1.3 is about 331, so not.
test.each([
  ["a small phone", 360, 1, false, 2],
  ["a small phone with a font scale of 1.3", 360, 1.3, true, 1],
  ["a large phone with a font scale of 1.3", 430, 1.3, false, 2],
  ["a large phone with a font scale of 1.5", 430, 1.5, true, 1],
  ["a tablet", 800, 1, false, 3],
  ["a tablet with a font scale of 2", 800, 2, false, 2],
])("the layout depends on font size and width: %s", async (_, width, fontScale, isLarge, columns) => {
  jest.spyOn(Dimensions, "get").mockReturnValue({ width, height: 800, scale: 2, fontScale });
  const { result } = await renderHook(() => [useLargeFont(), useColumns()]);
  expect(result.current).toEqual([isLarge, columns]);
});
