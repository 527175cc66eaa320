/** Not needed in browsers, where pushes can't start the app: `MemberProviders` registers the handler. */
export function receiveEarlyPushes(): void {}
