/*
 * Checks how icon style, background, role highlight and platform determine the look of a service's
 * surface. The first test compares colours and border widths for each style, with and without the
 * highlight; the second covers only the glow.
 */
import { Platform } from "react-native";
import { getPortalIconChrome, type PortalIconStyle } from "./iconLook";

const onImage = { type: "image", isDark: true } as const;
const onLight = { type: "gradient", isDark: false } as const;
const onDark = { type: "color", isDark: true } as const;

// Columns are style, background, expected surface colour, glyph colour and border width. The
// minimal style appears three times because its colours depend on the background.
test.each([
  ["solid", onImage, "#3B82F6", "#ffffff", 1.5],
  ["selvara", onImage, "#121212", "#FFDF00", 1],
  ["minimal", onImage, "rgba(0,0,0,0.45)", "#ffffff", 1.5],
  ["minimal", onLight, "rgba(255,255,255,0.9)", "#3B82F6", 1],
  ["minimal", onDark, "rgba(30,30,30,0.85)", "#3B82F6", 1],
  ["premium3d", onLight, "rgba(255,255,255,0.4)", "#3B82F6", 1.5],
] as const)("style %s on %j", (portalIconStyle, ground, backgroundColor, glyphColor, borderWidth) => {
  const wish = { accentColor: "#3B82F6", portalIconStyle, ground };
  // Without the highlight, selvara is the only style with a shadow. Its exact value is left open.
  expect(getPortalIconChrome(wish)).toMatchObject({
    containerStyle: {
      backgroundColor,
      borderWidth,
      boxShadow: portalIconStyle === "selvara" ? expect.any(String) : undefined,
    },
    glyphColor,
  });
  const { borderWidth: highlighted } = getPortalIconChrome({ ...wish, roleHighlight: true }).containerStyle;
  // The highlight widens the border to 2 from 1 or 1.5, except for selvara, which keeps 1.
  expect(highlighted).toBe(portalIconStyle === "selvara" ? 1 : 2);
});

test("highlighted services glow where the platform supports it", () => {
  // Reduces the shadow to a boolean, as only its presence matters here.
  const glows = (portalIconStyle: PortalIconStyle, reducedEffects = false) => {
    const wish = { accentColor: "#3B82F6", ground: onLight, roleHighlight: true };
    return !!getPortalIconChrome({ ...wish, portalIconStyle, reducedEffects }).containerStyle.boxShadow;
  };
  expect([glows("solid"), glows("minimal"), glows("selvara", true)]).toEqual([true, false, false]);
  // Must come after the first expectation, since the platform is read at each call. The same three
  // calls then differ only for minimal, which glows on Android.
  jest.replaceProperty(Platform, "OS", "android");
  expect([glows("solid"), glows("minimal"), glows("selvara", true)]).toEqual([true, true, false]);
});
