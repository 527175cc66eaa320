/*
 * Checks for several windows whether letters count as large, and how many columns of cards result.
 */
import { renderHook } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { useColumns } from "./useColumns";
import { useLargeLetters } from "./useLargeLetters";

// Without large letters there are at least two columns: the last tablet has 800 / 2 = 400 points,
// room for one column of 240, which is raised to 2.
test.each([
  ["a small phone", 360, 1, false, 2],
  ["a small phone with letters a third larger", 360, 1.3, true, 1],
  ["a large phone with the same", 430, 1.3, false, 2],
  ["a large phone with letters half as large again", 430, 1.5, true, 1],
  ["a tablet", 800, 1, false, 3],
  ["a tablet with letters twice as large", 800, 2, false, 2],
])("letters are large by how many fit into the width: %s", async (_, width, fontScale, isLarge, columns) => {
  jest.spyOn(Dimensions, "get").mockReturnValue({ width, height: 800, scale: 2, fontScale });
  const { result } = await renderHook(() => [useLargeLetters(), useColumns()]);
  expect(result.current).toEqual([isLarge, columns]);
});
