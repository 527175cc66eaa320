/** Pushes don't start web pages; the member providers add their listeners before they fetch missed pushes. */
export function receiveEarlyPushes(): void {}
