import { renderHook } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { useLargeLetters } from "./useLargeLetters";

test.each([
  ["a small phone", 360, 1, false],
  ["a small phone with letters a third larger", 360, 1.3, true],
  ["a large phone with the same", 430, 1.3, false],
  ["a large phone with letters half as large again", 430, 1.5, true],
  ["a tablet with letters twice as large", 800, 2, false],
])("letters are large by how many fit into the width: %s", async (_, width, fontScale, isLarge) => {
  jest.spyOn(Dimensions, "get").mockReturnValue({ width, height: 800, scale: 2, fontScale });
  const { result } = await renderHook(useLargeLetters);
  expect(result.current).toBe(isLarge);
});
