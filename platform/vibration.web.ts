/** Pages don't vibrate when something is pressed. */
export function vibrateBriefly(_milliseconds: number): void {}

/** Only supported by some browsers on phones, where the pattern starts with a vibration instead of a pause. */
export function vibratePattern(pattern: number[]): void {
  navigator.vibrate?.(pattern);
}
