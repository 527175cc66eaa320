/*
 * Measures the colours that `useTheme` returns for a mocked user: accents must be colourful and
 * readable in both modes, and a nested `Look` must not mix with the outer one. Hex colours become
 * fractions first, then contrast ratios.
 */
import { renderHook } from "@testing-library/react-native";
import { useUser } from "core/session/UserProvider";
import type { ReactNode } from "react";
import { Look, useTheme } from "./useTheme";

jest.mock("core/session/UserProvider");

const roles = [undefined, "user", "admin", "in_goodness", "yogi", "devotee"];
const modes = ["light", "dark"] as const;

test.each(roles.flatMap((role) => modes.map((mode) => [role, mode] as const)))(
  "for the role %s buttons don't look disabled, and their text has enough contrast in %s mode",
  async (role, mode) => {
    jest.mocked(useUser).mockReturnValue({ user: { role } } as ReturnType<typeof useUser>);
    const { colors, role: own, onAccent } = (await renderHook(() => useTheme(mode))).result.current;
    // The two can differ: the default role takes one from the brand's accent and the other from
    // the start of its gradient.
    for (const ground of [colors.accent, own.accent]) {
      // Sorted by strength, the outer channels show how colourful it is; a grey has a difference
      // of 0.
      const [darkest = 0, , brightest = 0] = readChannels(ground).sort((one, other) => one - other);
      expect(brightest - darkest).toBeGreaterThan(0.4); // grey looks disabled
      expect(getContrast(ground, onAccent)).toBeGreaterThan(4.5);
    }
  },
);

test("a light card on a dark screen with custom colours has enough contrast", async () => {
  jest.mocked(useUser).mockReturnValue({ user: { role: "yogi" } } as ReturnType<typeof useUser>);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Look value={{ mode: "dark", role: "devotee", colors: { surfaceElevated: "#1E1E1E" } }}>
      <Look value="light">{children}</Look>
    </Look>
  );
  const { colors, inks } = (await renderHook(() => useTheme(), { wrapper })).result.current;
  expect(getContrast(colors.surfaceElevated, inks.primary)).toBeGreaterThan(4.5);
});

/**
 * Skips the `#` and reads two digits per channel: "#FF9933" gives 1, 0.6 and 0.2.
 */
const readChannels = (color: string) =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16) / 255);

/** Contrast ratio as defined by WCAG 2. */
function getContrast(...colors: [string, string]): number {
  // Sorting by luminance makes the order of the arguments irrelevant.
  const [dark = 0, light = 0] = colors
    .map((color) => {
      const [red = 0, green = 0, blue = 0] = readChannels(color).map((part) =>
        part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4,
      );
      return red * 0.2126 + green * 0.7152 + blue * 0.0722;
    })
    .sort((one, other) => one - other);
  // Black and white give 1.05 / 0.05 = 21, the highest ratio; equal colours give 1.
  return (light + 0.05) / (dark + 0.05);
}
