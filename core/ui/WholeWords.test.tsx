/*
 * Feeds `WholeWords` faked line layouts at a font scale of 2, and checks that only a break inside
 * a short word or number shrinks the text.
 */
import { fireEvent, render } from "@testing-library/react-native";
import { PixelRatio } from "react-native";
import { WholeWords } from "./WholeWords";

test.each([
  ["a word", ["Редакти", "ровать"], true],
  ["a text between its words", ["Мои ", "заказы"], false],
  ["a number at its decimal point", ["1,234.", "5"], true],
  ["a word at its hyphen", ["Санкт-", "Петербург"], false],
  ["an address", ["https://selvara.example/volun", "teers"], false],
])("large text shrinks if %s is broken across lines: %s", async (_, lines, isSmaller) => {
  jest.spyOn(PixelRatio, "getFontScale").mockReturnValue(2);
  const words = lines.join("");
  const screen = await render(<WholeWords numberOfLines={1}>{words}</WholeWords>);
  const growth = () => screen.getByText(words).props.maxFontSizeMultiplier;
  expect(growth()).toBe(2);
  const nativeEvent = { lines: lines.map((text) => ({ text })) };
  await fireEvent(screen.getByText(words), "textLayout", { nativeEvent });
  // A broken word lowers the growth from 2 to 1.8; otherwise it stays 2. The line limit doubles
  // from 1 to 2 in either case.
  expect(growth() < 2).toBe(isSmaller);
  expect(screen.getByText(words).props.numberOfLines).toBe(2);
});
