import type { InjectOptions } from "fastify";
import type { RunningServer } from "../index";
import type { PersonKey } from "../seeds/people";

type Server = Pick<RunningServer, "app">;
type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

/** Sends requests without a network connection, signed in if a token is given. */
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

/** Signs in a demo user on a new device. Skips the password, because hashing is slow on purpose. */
export function signIn(server: RunningServer, person: PersonKey) {
  const { accounts, sessions } = server.core;
  const user = accounts.findByEmail(`${person}@selvara.local`)?.user;
  if (!user) throw new Error(`${person} has no account here`);
  const tokens = sessions.open(user.ID, `${person}'s phone`);
  return { ...visit(server, tokens.accessToken), user, tokens };
}
