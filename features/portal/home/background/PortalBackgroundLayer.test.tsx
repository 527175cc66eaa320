/*
 * Checks which background the layer announces to its content, and what remains visible when
 * pictures fail. The image component is replaced by a text with the address, so a test can see
 * which picture is shown and fire its load events by hand.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { useGround } from "./ground";
import { type PortalBackground, PortalBackgroundLayer } from "./PortalBackgroundLayer";

// Replaces the native view, and lets tests trigger its load events.
const mockPictures = new Map<string, { onLoad: () => void; onError: () => void }>();
// Jest moves this call above the imports. The factory may therefore use outside variables only if
// their names start with "mock", and has to fetch `Text` itself.
jest.mock("expo-image", () => ({
  Image: ({ source, ...watch }: { source: string; onLoad: () => void; onError: () => void }) => {
    const { Text } = jest.requireActual("react-native");
    // Overwritten on each render, so a test calls the handlers of the latest one.
    mockPictures.set(source, watch);
    return <Text>{source}</Text>;
  },
}));

/**
 * Makes the context value visible as text, such as "color, dark".
 */
function Ground() {
  const { type, isDark } = useGround();
  return <Text>{`${type}, ${isDark ? "dark" : "light"}`}</Text>;
}

const layer = (background: Partial<PortalBackground>) => (
  <PortalBackgroundLayer type="color" background="" fallbackColor="#FAF7F0" {...background}>
    <Ground />
  </PortalBackgroundLayer>
);

// The value "|" contains no usable colour, so the layer falls back to the plain `fallbackColor`,
// which is light.
test.each([
  [{ type: "color", background: "#16120B" }, "color, dark"],
  [{ type: "color", background: "" }, "color, light"],
  [{ type: "gradient", background: "#F5E7CA||#E7CF9D" }, "gradient, light"],
  [{ type: "gradient", background: "#0F172A" }, "gradient, dark"],
  [{ type: "gradient", background: "|" }, "color, light"],
  [{ type: "image", background: "" }, "color, light"],
  [{ type: "image", background: "a.jpg" }, "image, dark"],
] satisfies [Partial<PortalBackground>, string][])(
  "%j gives a background that is %s",
  async (background, ground) => {
    await render(layer(background));
    expect(screen.getByText(ground)).toBeTruthy();
  },
);

test("a slide that fails to load keeps the previous one, a fixed picture falls back to the plain colour", async () => {
  const onBackgroundLoadError = jest.fn();
  const slide = { type: "image", isSlide: true, onBackgroundLoadError } as const;
  const { rerender } = await render(layer({ ...slide, background: "a.jpg" }));
  // Only a loaded picture is remembered as the one to return to.
  await act(async () => mockPictures.get("a.jpg")?.onLoad());
  await rerender(layer({ ...slide, background: "broken.jpg" }));
  await act(async () => mockPictures.get("broken.jpg")?.onError());
  // "broken.jpg" is still the wanted slide, but "a.jpg" was the last to load and stays.
  expect(screen.getByText("a.jpg")).toBeTruthy();
  await rerender(layer({ ...slide, background: "b.jpg" }));
  expect(screen.getByText("b.jpg")).toBeTruthy();

  // Outside a slideshow the earlier picture would be wrong, so the failure leads to the fallback
  // colour.
  await rerender(layer({ ...slide, isSlide: false, background: "gone.jpg" }));
  await act(async () => mockPictures.get("gone.jpg")?.onError());
  expect(screen.getByText("color, light")).toBeTruthy();
  expect(onBackgroundLoadError.mock.calls).toEqual([["broken.jpg"], ["gone.jpg"]]);
});
