import type { AuthPayload } from "core/session/user";

/** What the browser of a signed-in person keeps, as `storageState` of a new context. */
export function signedIn(origin: string, { user, accessToken, refreshToken, sessionId }: AuthPayload) {
  const values = { user: JSON.stringify(user), token: accessToken, refreshToken, sessionId };
  const localStorage = Object.entries(values).map(([name, value]) => {
    return { name: `selvara-main:${name}`, value: String(value) };
  });
  return { cookies: [], origins: [{ origin, localStorage }] };
}
