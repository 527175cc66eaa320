/** A phone makes no press of a touch that has moved something. */
export function ignoreClick(): void {}
