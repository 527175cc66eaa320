import type { InjectOptions } from "fastify";
import type { RunningServer } from "../index";
import type { PersonKey } from "../seeds/people";

type Server = Pick<RunningServer, "app">;
type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

/** Somebody who calls the server without a connection, signed in with a token or not. */
export function visit({ app }: Server, token?: string) {
  const authorization = token && { authorization: `Bearer ${token}` };
  async function call(method: Method, path: string, payload?: InjectOptions["payload"], headers = {}) {
    const url = `/api${path}`;
    const answer = await app.inject({ method, url, payload, headers: { ...authorization, ...headers } });
    return { status: answer.statusCode, body: answer.json() };
  }
  return {
    call,
    get: (path: string) => call("GET", path),
    post: (path: string, body?: InjectOptions["payload"]) => call("POST", path, body),
  };
}

/** One of the demo community, signed in on a device of their own. Passwords are slow on purpose, so this takes none. */
export function signIn(server: RunningServer, person: PersonKey) {
  const { accounts, sessions } = server.core;
  const user = accounts.findByEmail(`${person}@selvara.local`)?.user;
  if (!user) throw new Error(`${person} has no account here`);
  const tokens = sessions.open(user.ID, `${person}'s phone`);
  return { ...visit(server, tokens.accessToken), user, tokens };
}
