/** Phones have room for what the app keeps. */
export function watchFullStorage(_tell: () => void): void {}
