/*
 * Checks that limits on font scaling don't turn the hierarchy of text sizes upside down. Each run
 * fakes a system font scale, renders the kinds together and compares their effective sizes.
 */
import { render } from "@testing-library/react-native";
import { useUser } from "core/session/UserProvider";
import { PixelRatio, StyleSheet } from "react-native";
import { Text } from "./Text";

jest.mock("core/session/UserProvider");
jest.mocked(useUser).mockReturnValue({ user: {} } as ReturnType<typeof useUser>);

test.each([1.3, 1.6, 2, 3])(
  "with a font scale of %s no title is smaller than the text below it",
  async (size) => {
    jest.spyOn(PixelRatio, "getFontScale").mockReturnValue(size);
    const screen = await render(
      <>
        <Text kind="display">display</Text>
        <Text kind="title">title</Text>
        <Text kind="title" style={{ fontSize: 18 }}>
          small title
        </Text>
        <Text kind="heading">heading</Text>
        <Text kind="strong">strong</Text>
        <Text>text</Text>
      </>,
    );
    const sizeOf = (words: string) => {
      // Without a limit of its own a text grows by the full scale. A size of 20 limited to 1.5
      // counts as 30 at a scale of 2.
      const { style, maxFontSizeMultiplier = size } = screen.getByText(words).props;
      return StyleSheet.flatten(style).fontSize * Math.min(size, maxFontSizeMultiplier);
    };
    // The 0.01 leaves room for rounding when sizes are equal.
    for (const title of ["display", "title", "small title", "heading", "strong"])
      expect(sizeOf(title)).toBeGreaterThanOrEqual(sizeOf("text") - 0.01);
  },
);
