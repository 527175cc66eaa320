import type { Ground } from "core/talk/ChatGround";
import { isColorLight, isGradientLight, splitGradient } from "core/theme/lightness";

const usualGradient: [string, string] = ["#F2EFE6", "#E9E5DA"];

/** The colour that chats have until the person chooses another background. */
const usualColor = "#F2EFE6";

export function readGround(type: string, value: string, isDarkMode: boolean): Ground {
  if (type === "image" && value) return { kind: "picture", address: value };
  if (type === "gradient" && value.includes("|")) {
    const [first, second, ...more] = splitGradient(value);
    return { kind: "gradient", colors: first && second ? [first, second, ...more] : usualGradient };
  }
  // Who has chosen the dark mode but no background wants no bright chats.
  if (type === "color" && value && !(isDarkMode && value === usualColor))
    return { kind: "color", color: value };
  return { kind: "theme" };
}

/** Whether whatever stands on it is drawn in light colours or in dark ones, whatever the rest of the app looks like. */
export function getModeOf(ground: Ground, isDarkMode: boolean): "light" | "dark" {
  switch (ground.kind) {
    case "picture":
      return "dark"; // a veil lies over it
    case "gradient":
      return isGradientLight(ground.colors.join("|"), middle) ? "light" : "dark";
    case "color":
      return isColorLight(ground.color, middle) ? "light" : "dark";
    case "theme":
      return isDarkMode ? "dark" : "light";
  }
}

/** Black and white letters are equally easy to read here. */
const middle = 0.18;
