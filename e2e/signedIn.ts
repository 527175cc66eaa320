import type { AuthPayload } from "core/session/user";
import type { BrowserContextOptions } from "playwright-core";
import type { RunningServer } from "../server/index";
import type { PersonKey } from "../server/seeds/people";
import { signIn } from "../server/testing/visitor";

/** Stored browser state from an earlier visit. */
export type BrowserState = BrowserContextOptions["storageState"];

/** Browser state of a signed-in user, for `storageState` of a new context. */
export function signedIn(origin: string, { user, accessToken, refreshToken, sessionId }: AuthPayload) {
  const values = { user: JSON.stringify(user), token: accessToken, refreshToken, sessionId };
  const localStorage = Object.entries(values).map(([name, value]) => {
    return { name: `selvara-main:${name}`, value: String(value) };
  });
  return { cookies: [], origins: [{ origin, localStorage }] };
}

/** Browser state of a user of the demo community. */
export function signedInAs(server: RunningServer, person: PersonKey): BrowserState {
  const { user, tokens } = signIn(server, person);
  return signedIn(server.url, { user, ...tokens });
}
