/** Nobody expects a page to vibrate under each press. */
export function vibrateBriefly(_milliseconds: number): void {}

/** Only some browsers on phones can do it. Theirs begins with a vibration. */
export function vibratePattern(pattern: number[]): void {
  navigator.vibrate?.(pattern);
}
