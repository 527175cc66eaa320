import type { Ground } from "core/talk/ChatBackground";
import { isColorLight, isGradientLight, splitGradient } from "core/theme/lightness";

const defaultGradient: [string, string] = ["#F2EFE6", "#E9E5DA"];

/** The default background of chats. */
const defaultColor = "#F2EFE6";

export function readGround(type: string, value: string, isDarkMode: boolean): Ground {
  if (type === "image" && value) return { kind: "picture", address: value };
  if (type === "gradient" && value.includes("|")) {
    const [first, second, ...more] = splitGradient(value);
    return { kind: "gradient", colors: first && second ? [first, second, ...more] : defaultGradient };
  }
  // In dark mode, the default background gives way to the dark theme.
  if (type === "color" && value && !(isDarkMode && value === defaultColor))
    return { kind: "color", color: value };
  return { kind: "theme" };
}

/** Returns whether content on this background uses light or dark mode, which can differ from the rest of the app. */
export function getModeOf(ground: Ground, isDarkMode: boolean): "light" | "dark" {
  switch (ground.kind) {
    case "picture":
      return "dark"; // it has a dark overlay
    case "gradient":
      return isGradientLight(ground.colors.join("|"), middle) ? "light" : "dark";
    case "color":
      return isColorLight(ground.color, middle) ? "light" : "dark";
    case "theme":
      return isDarkMode ? "dark" : "light";
  }
}

/** Luminance on which black and white text have the same contrast. */
const middle = 0.18;
