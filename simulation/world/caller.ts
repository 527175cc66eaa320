import { callAs, makePerson, server } from "./server";

export type Caller = Awaited<ReturnType<typeof caller>>;

/** A person who calls the server directly, for stories in which nobody looks at a screen. */
export async function caller(name: string, balance = 1000) {
  const { ID } = (await makePerson(name, { balance } as object)).user;
  return {
    ID,
    get: (path: string) => callAs(ID, "GET", path),
    post: (path: string, body: object = {}) => callAs(ID, "POST", path, body),
    put: (path: string, body: object = {}) => callAs(ID, "PUT", path, body),
    patch: (path: string, body: object) => callAs(ID, "PATCH", path, body),
    remove: (path: string) => callAs(ID, "DELETE", path),
    get wallet() {
      return server.core.wallet.balance(ID);
    },
    /** The texts of all push notifications so far. */
    get heard() {
      const own = server.core.pushes.sent.filter(({ user }) => user === ID);
      return own.map(({ notification }) => `${notification.title}: ${notification.body}`);
    },
  };
}
