/** Not needed on phones: a touch that has moved isn't a press there. */
export function ignoreClick(): void {}
