/** Whether a colour ("#FFF" or "F2EFE6") is so light that it needs dark text. False for invalid values. */
export function isColorLight(color: string | undefined, threshold = 0.72): boolean {
  const given = (color ?? "").trim().replace(/^#/, "");
  const digits = given.length === 3 ? given.replace(/./g, "$&$&") : given;
  if (digits.length !== 6) return false;
  const readChannel = (at: number) => linearise(Number.parseInt(digits.slice(at, at + 2), 16) / 255);
  return 0.2126 * readChannel(0) + 0.7152 * readChannel(2) + 0.0722 * readChannel(4) >= threshold;
}

/** Relative luminance of a channel, as WCAG 2 defines it. */
const linearise = (value: number): number =>
  value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;

/** Whether at least half of the colours, joined by "|", are light. */
export function isGradientLight(gradient: string | undefined, threshold = 0.72): boolean {
  const colors = splitGradient(gradient);
  const light = colors.filter((color) => isColorLight(color, threshold));
  return colors.length > 0 && light.length / colors.length >= 0.5;
}

export const splitGradient = (gradient = ""): string[] =>
  gradient
    .split("|")
    .map((color) => color.trim())
    .filter(Boolean);
