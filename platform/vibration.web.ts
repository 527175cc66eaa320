/** Nobody expects a page to vibrate under each press. */
export function vibrateBriefly(_milliseconds: number): void {}
