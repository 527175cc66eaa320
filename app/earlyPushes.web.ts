/** No push starts a page. Its holders listen before they ask for what has come. */
export function receiveEarlyPushes(): void {}
