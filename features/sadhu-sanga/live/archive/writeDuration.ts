/** Always includes hours, as in "01:24:00". */
export function writeDuration(seconds: number): string {
  // Negative input counts as 0.
  const whole = Math.max(0, Math.floor(seconds));
  // 5040 gives 1, 84 % 60 = 24 and 0, so "01:24:00".
  const parts = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
  return parts.map((part) => String(part).padStart(2, "0")).join(":");
}
